/*
 * Included before invent.c. What has these names there is called only by the port, through which all other calls lead.
 * Where both stand in that file, a parameter's name tells the definition from a call.
 */
#include "hack.h"

struct obj *game_addinv(struct obj *thing);
struct obj *game_hold_another_object(struct obj *thing, const char *refusal, const char *refused, const char *message);
void game_prinv(const char *prefix, struct obj *thing, long count);

#define getobj(classes, verb) getobj_ ## classes(classes, verb)
#define getobj_let game_getobj
#define getobj_allowall getobj
#define savech(key) /* the port itself remembers things */
#define addinv game_addinv
#define hold_another_object game_hold_another_object
#define prinv(prefix, thing, count) prinv_ ## count(prefix, thing, count)
#define prinv_quan game_prinv
#define prinv_0L game_prinv
#define prinv_oquan prinv
