/* The game as the shared files see it. */
#include "hack.h"

#define POINTER_LAYOUT "nh367-pointer-v1"
#define REMEMBERED_GLYPH(x, y) (levl[x][y].glyph)
#define PRINT_CELL(x, y, glyph) print_glyph(WIN_MAP, x, y, glyph, NO_GLYPH)
#define GOLD_GAINED() (money_cnt(invent) + hidden_gold() - u.umoney0)
#define MANNER_FOR_PAGE(how) (how)
#define CAN_SPOT_SELF() canspotself()
#define IS_PASSING(attribute, text) (((attribute) & ATR_NOHISTORY) != 0)
#define MAY_CHANGE_BACK(monster) is_vampshifter(monster)
/* What hmon() is told beside who is hit with what. */
#define HIT_PARAMETERS int how, int roll
#define HIT_ARGUMENTS how, roll
#define MAY_TRAVEL flags.travelcmd
#define IS_TRAVELLING context.travel

boolean prefix_cmd(CHAR_P key);
