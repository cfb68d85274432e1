/* Bombs that lie about until their time has come. */
#include "page.h"

/* For timeout.c, instead of grenade_explode(): a monster may have thrown it. */
void
explode_bomb(struct obj *bomb, int x, int y, BOOLEAN_P is_heros, int destroyed)
{
    begin_explosion(is_heros);
    grenade_explode(bomb, x, y, is_heros, destroyed);
    end_explosion();
}
