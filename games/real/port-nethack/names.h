/*
 * Included before bones.c. Its sanitize_name() takes each byte for a letter. Nobody calls it: pasted to what is to be
 * cleaned, the name tells the definition from the calls.
 */
#include "hack.h"

void clean_name(char *name);

#define sanitize_name(name) clean_ ## name
#define clean_namebuf game_sanitize_name(namebuf)
#define clean_ONAME(thing) clean_name(ONAME(thing))
#define clean_MNAME(monster) clean_name(MNAME(monster))
