/* What a hero sees who hallucinates. */
#include "page.h"

/*
 * For objnam.c, instead of dealloc_obj(). The game makes a random thing to name it in place of the true one. That may be a
 * box, and the timers of what rots or hatches in it would outlive it: then the game can neither be saved nor loaded.
 */
void
forget_vision(struct obj *thing)
{
    if (Has_contents(thing))
        delete_contents(thing);
    dealloc_obj(thing);
}
