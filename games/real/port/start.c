/* The files of a game: those that it needs, its lock, and how a saved or interrupted one goes on. */
#include "page.h"
#include "loader.h"
#include <fcntl.h>

#define LEVEL_FILE_COUNT 256

/* Every game is the only process of its machine. */
#define PROCESS 1

/* The game expects that its installation made these. It writes there at its end. */
void
make_files(const char *const *names, int count)
{
    while (count--) {
        int file = open(names[count], O_CREAT | O_RDWR, FCMASK);

        if (file >= 0)
            close(file);
    }
}

/*
 * For role.c, instead of strchr(): it takes what follows a hyphen for a role or a race. The page tells these by themselves,
 * so that the hyphen belongs to the name, or a hero's files would be those of another.
 */
char *
find_in_text(const char *text, int character)
{
    return text == plname ? NULL : strchr(text, character);
}

/* The game's files are named after the hero. */
static void
name_lock_file(void)
{
    Sprintf(lock, "0%s", plname);
    regularize(lock);
}

static void
remove_level_files(void)
{
    for (int level = LEVEL_FILE_COUNT - 1; level >= 0; level--) {
        set_levelfile_name(lock, level);
        unlink(lock);
    }
}

/* Whoever wants to go on gets no new game in place of his old one. */
static void
refuse_hero(const char *reason)
{
    exit_nhwindows(reason);
    exit(EXIT_FAILURE);
}

static boolean is_checkpoint_damaged = FALSE;

/* Level file 0 tells recover_savefile() that a game was in progress. */
static void
take_lock(void)
{
    int file;

    if (is_checkpoint_damaged)
        refuse_hero("The interrupted game can't be read.");
    set_levelfile_name(lock, 0);
    if (file_exists(lock)) {
        if (yn("There is already a game in progress under your name.  Destroy old game?") != 'y')
            exit(EXIT_FAILURE);
        remove_level_files();
    }
    if ((file = creat(lock, FCMASK)) < 0)
        error("Cannot write %s.", lock);
    write(file, &hackpid, sizeof hackpid);
    close(file);
}

/* False when the hero has none. */
boolean
resume_saved_game(void)
{
    char path[BUFSZ];
    boolean is_saved, is_resumed = FALSE;
    int file;

    hackpid = PROCESS;
    name_lock_file();
    Sprintf(path, "save/%s", lock);
    is_saved = file_exists(path);
    take_lock();
    if ((file = restore_saved_game()) >= 0) {
        pline("Restoring save file...");
        is_resumed = dorecover(file);
    }
    if (is_resumed) {
        restore_options();
        delete_savefile(); /* in debug mode the game has left it, and the hero would be there twice */
    } else if (is_saved) {
        refuse_hero("The saved game can't be read.");
    }
    return is_resumed;
}

/* recover_savefile() believes what it reads, and breaks down over the file of another game or a missing level. */
static boolean
is_checkpoint_known(void)
{
    int process_and_level[2] = { 0, 0 };
    int file;

    set_levelfile_name(lock, 0);
    if ((file = open(lock, O_RDONLY)) < 0)
        return FALSE;
    read(file, process_and_level, sizeof process_and_level);
    close(file);
    if (process_and_level[0] != PROCESS || process_and_level[1] <= 0 || process_and_level[1] >= LEVEL_FILE_COUNT)
        return FALSE;
    set_levelfile_name(lock, process_and_level[1]);
    return file_exists(lock);
}

/* Makes a saved game of what an interrupted one left behind. */
FOR_LOADER(resume_checkpoint_save) int
resume_checkpoint(const char *hero)
{
    choose_windows(DEFAULT_WINDOW_SYS); /* for complaints */
    strncpy(plname, hero, PL_NSIZ - 1);
    name_lock_file();
    is_checkpoint_damaged = !is_checkpoint_known() || !recover_savefile();
    return !is_checkpoint_damaged;
}

/* The loader asks for it, but only later builds need it. */
FOR_LOADER(recover_savefile) int
recover_nothing(void)
{
    return 0;
}
