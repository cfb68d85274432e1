/*
 * Included before trap.c. Its dotrap() becomes game_dotrap(), so that its calls lead through the port, too; a mine that
 * leaves the hero in a pit stays one trap. The port listens for what the game says when he gets away.
 */
#include "hack.h"

const char *hear_escape(const char *message);

#define You(message, ...) You(hear_escape(message), ##__VA_ARGS__)
#define dotrap(trap, how) dotrap_ ## how(trap, how)
#define dotrap_trflags game_dotrap /* the definition, by the name of its parameter */
#define dotrap_RECURSIVETRAP game_dotrap
#define dotrap_0 dotrap
#define dotrap_FORCETRAP dotrap
#define dotrap_FAILEDUNTRAP dotrap
#define dotrap_NOWEBMSG dotrap
#define dotrap_dotrapflags dotrap
