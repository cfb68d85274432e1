/* Included before files.c: what the game's own settings ask for and a page doesn't have. */
#include "config.h"
#undef COMPRESS

/* Only one game runs at a time, so files are locked in the simplest way. */
#undef USE_FCNTL
#define NO_FILE_LINKS
#define LOCKDIR ""
