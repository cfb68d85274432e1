/* Included before invent.c. Its getobj() becomes game_getobj(), so that all calls of it lead through the port. */
#include "hack.h"
#define getobj(classes, verb) getobj_ ## classes(classes, verb)
#define getobj_let game_getobj /* the definition, by the name of its parameter */
#define getobj_allowall getobj /* the file's one call */
#define savech(key) /* the port itself remembers things */
