/* The parts of menus.c that the window port needs. */
void start_lines(winid window);
void add_line(winid window, int glyph, const anything *identifier, CHAR_P letter, CHAR_P group_letter, int attribute,
              const char *text, BOOLEAN_P is_selected);
void end_lines(winid window, const char *question);
int select_lines(winid window, int how, menu_item **selected);
void remember_question(const char *question);
