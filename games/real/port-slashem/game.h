/* The game as the shared files see it. */
#include "hack.h"
#include "status.h"

#define POINTER_LAYOUT "slashem-pointer-v1"
#define REMEMBERED_GLYPH(x, y) memory_glyph(x, y)
#define PRINT_CELL(x, y, glyph) print_glyph(WIN_MAP, x, y, glyph)
#define GOLD_GAINED() (u.ugold + hidden_gold() - u.ugold0)
/* The page doesn't know of heroes who were betrayed, which this game counts second. */
#define MANNER_FOR_PAGE(how) ((how) >= BETRAYED ? (how) - 1 : (how))
#define CAN_SPOT_SELF() senseself()
#define MAY_CHANGE_BACK(monster) ((monster)->oldmonnm != monsndx((monster)->data))
/* What hmon() is told beside who is hit with what. */
#define HIT_PARAMETERS int how
#define HIT_ARGUMENTS how
#define MAY_TRAVEL iflags.travelcmd
#define IS_TRAVELLING flags.travel

/* The game doesn't tell which messages only accompany what the player does. Its one such is a count that he types. */
#define ATR_NOHISTORY 32
#define IS_PASSING(attribute, text) (!strncmp(text, "Count: ", 7))

boolean prefix_cmd(CHAR_P key);
void put_up_tombstone(winid window, int how);
