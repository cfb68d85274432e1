/*
 * Included before end.c. There the game takes away the files of a hero whose life is over, then lets the player look back
 * at it, and writes the score only after that.
 */
#define NEED_VARARGS /* as in end.c itself */
#include "hack.h"
#define clearlocks() end_life(how)

void end_life(int how);
