/*
 * Included before mhitm.c, where monsters fight each other. It chooses each blow just before it is dealt, and asks for
 * the defender's armour only when it lands.
 */
#include "hack.h"

void begin_blow(struct monst *attacker, struct monst *defender);
void land_blow(struct monst *attacker, struct monst *defender);

#define getmattk(...) (begin_blow(magr, mdef), getmattk(__VA_ARGS__))
#define magic_negation(monster) (land_blow(magr, mdef), magic_negation(monster))
