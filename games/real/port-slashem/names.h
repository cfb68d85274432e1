/* Included before do_name.c. */
#include "hack.h"

void ask_name(const char *question, char *name);

#undef getlin
#define getlin ask_name
