/* Included before uhitm.c. Its hmon() becomes game_hmon(), so that all calls of it lead through the port. */
#include "hack.h"
#define hmon(monster, thing, ...) hmon_ ## thing(monster, thing, __VA_ARGS__)
#define hmon_obj game_hmon /* the definition, by the name of its parameter */
#define hmon_weapon hmon
#define hmon_uwep hmon
#define hmon_uswapwep hmon
