/* Included before do_name.c, where the game asks for a place on the map. */
#include "hack.h"
#undef nh_poskey
#define nh_poskey get_place

int get_place(int *x, int *y, int *button);
