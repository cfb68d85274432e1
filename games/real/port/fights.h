/* Included before mhitm.c, where monsters fight each other. It chooses each blow just before it is dealt. */
#include "hack.h"

void begin_blow(struct monst *attacker, struct monst *defender);

#define getmattk(...) (begin_blow(magr, mdef), getmattk(__VA_ARGS__))
