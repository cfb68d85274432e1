/* The game as the shared files see it. */
#include "hack.h"

#define POINTER_LAYOUT "nh367-pointer-v1"
#define GLYPH_OF_THING(thing) obj_to_glyph(thing, newsym_rn2)
#define IS_PASSING(attribute, text) (((attribute) & ATR_NOHISTORY) != 0)
#define MAY_CHANGE_BACK(monster) is_vampshifter(monster)

boolean prefix_cmd(CHAR_P key);
