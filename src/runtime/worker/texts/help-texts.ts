// The help of the small dungeon; NetHack and SLASH'EM bring their own. In the command list a key and its meaning are
// parted by a tab. Lines that begin with "&" part what only holds while letters move the hero ("&?") from what holds
// while digits do ("&:").

export type HelpFileName =
  'cmdhelp' | 'help' | 'hh' | 'history' | 'keyhelp' | 'opthelp' | 'wizhelp' | 'porthelp';

/**
 * The marks work as a switch: lines after "&?" hold for letters, "&:" changes over to digits, and
 * "&." ends the split, so everything from the comma line on holds either way. The key n shows the
 * need: in the first part it goes south-east, in the second it begins a number. Keep the tabs as
 * real tabs; blanks can't replace them, because blanks already part the keys within the first
 * column, as in "h j k l".
 */
const COMMAND_HELP = `^D	Kick something: a door, a chest, a monster
^P	Show earlier messages again
^R	Draw the screen anew
^X	Show your attributes
&?
h j k l	Go west, south, north, east one step
y u b n	Go north-west, north-east, south-west, south-east one step
H J K L	Go that way until something interesting appears
&:
4 2 8 6	Go west, south, north, east one step
7 9 1 3	Go north-west, north-east, south-west, south-east one step
5	Before a direction: go on until something interesting appears
n	Before a number: do the next command so many times
&.
,	Pick up what lies here
.	Rest for one turn
/	Tell what a symbol on the map stands for
:	Look at what lies here
;	Tell what a symbol far away stands for
<	Go up the stairs
>	Go down the stairs
?	Show the help menu
_	Travel to a place on the map
a	Apply a tool
c	Close a door
d	Drop an item
D	Drop several items
e	Eat something
E	Engrave in the floor
f	Fire from your quiver
i	Show what you carry
o	Open a door
p	Pay the shopkeeper
P	Put on a ring or an amulet
q	Drink a potion
Q	Choose what to fire
r	Read a scroll or a book
R	Take off a ring or an amulet
s	Search the squares around you
S	Save the game and leave
t	Throw an item
T	Take off a piece of armour
w	Wield a weapon
W	Wear a piece of armour
x	Swap your two weapons
z	Zap a wand
Z	Cast a spell
#	Type a command by its name
M-l	Open a container on the floor
M-p	Pray to your god
`;

/**
 * Leading blanks are part of the text here and make the title and the indents; no line has a tab.
 * The two paragraphs between "&?" and "&." are alternatives, so a change to what one says about
 * moving or repeating may have to be made in the other as well. The backquote for a rock needs its
 * backslash, or it would end the literal. The text itself holds one character there, so that line
 * is one shorter than it looks in the source.
 */
const LONG_HELP = `                      Help for NetHack

   Somewhere below the Dungeons of Doom lies the Amulet of Yendor. Your god
   wants it, and you have set out to fetch it. Go down, find it, bring it up
   again, and stay alive meanwhile.

   The map
      You are the @. Letters are monsters, and so is any other @ that is not
      you. Your pet follows you and fights beside you.

      |  -   the walls of a room, or an open door
      .      the floor of a room, or a doorway
      #      a corridor, or a tree, a sink or a drawbridge
      >  <   stairs down, stairs up
      +      a closed door, or a spellbook
      _      an altar, or an iron chain
      {      a fountain
      ^      a trap that you have found

      )  weapon    [  armour     %  food      !  potion    ?  scroll
      /  wand      =  ring       "  amulet    (  tool      *  gem
      $  gold      0  boulder    \`  rock

   Commands
&?
      The keys h, j, k and l take you west, south, north and east, the keys
      y, u, b and n between them. A number before a command repeats it.
&:
      The digits take you in the direction in which they lie on the number
      pad: 4 goes west, 8 north, 9 north-east. The key n and a number before
      a command repeat it.
&.

      One key is one command; the key ? lists them all. Walk into a monster
      to attack it. Walk into a closed door to open it.

      Where a question ends in letters in brackets, each letter is one of
      your items. The key ? shows them, * shows everything you carry, and
      Escape takes the command back.

   Staying alive
      Eat when you are hungry, but not what has lain about for long. Pray
      when you are close to death, but not often. Run from what you can't
      beat: stairs are the best way out. Save with S; a game is saved once
      and goes on where you left it.

   Options
      Most options are set before a game begins; O shows the others.

   Other ways to play
      In explore mode death is not the end, and no score is kept. Debug mode
      is for those who look for faults in the game.
`;

/**
 * The first mark follows the opening backquote directly; a line break between them would put an
 * empty line in front of it. Each backslash of the two compass drawings is written twice, because
 * a single one before a blank would vanish from the text. The lines with them therefore look
 * shifted here but fit once read: k, the bars, the dot and j all stand in column 11, as do 8 and 2
 * in the second drawing.
 */
const SHORT_HELP = `&?
       y  k  u
        \\ | /
       h- . -l
        / | \\
       b  j  n
&:
       7  8  9
        \\ | /
       4- . -6
        / | \\
       1  2  3
&.

General commands
   ?     help                      /     what is this symbol?
   ;     what is that over there?  :     what lies here?
   i     what do I carry?          ^X    who am I?
   ^P    earlier messages          O     options
   S     save and leave            #     commands by name

Game commands
   .     rest                      s     search
   <     go up                     >     go down
   _     travel                    ,     pick up
   d     drop                      e     eat
   q     drink                     r     read
   w     wield a weapon            W     wear armour
   t     throw                     f     fire
   T     take armour off           P     put a ring on
   a     apply a tool              z     zap a wand
   o     open a door               c     close a door
   p     pay                       Z     cast a spell
`;

/**
 * Plain prose without marks or tabs, so it reads the same whether letters or digits move the hero.
 * The line breaks are set by hand, and an empty line parts the paragraphs.
 */
const HISTORY = `                     The history of NetHack

NetHack grew out of a line of games that began in the university computer
rooms of the early 1980s. Rogue had shown that a few letters on a terminal
make a dungeon that is new in every game. Hack, written in 1982, added shops,
pets and many more monsters, and its source was passed on freely.

In 1987 players from all over the network put their changes together, and
because they worked over the net they named the result NetHack. The group
that looks after it has called itself the DevTeam ever since.

Release 3.6 appeared in 2015, after twelve years without a new one.

Hundreds of people have written parts of the game. Their names stand in the
guidebook that comes with every copy of it.
`;

/**
 * The tab that begins these lines is an indent and parts no key from a meaning, unlike the one in
 * COMMAND_HELP: split there, a line would give an empty key. The notations ^A and M-a are those of
 * the command lists. The ^W that WIZARD_HELP gives for a wish is among the keys named here as kept
 * by browsers.
 */
const KEY_HELP = `	Some keys never reach the game, because the browser or the system
	keeps them for itself.

	Control and a letter gives the commands that are written ^A to ^Z.
	Browsers keep ^N, ^T and ^W: use the command's name after # instead.

	Alt and a letter gives the commands that are written M-a to M-z.
	Where Alt opens a menu, type # and the command's name.

	Escape leaves a question, a menu or a text. In a full-screen window
	the first Escape may only end the full screen.
`;

/**
 * The defaults in brackets are typed in and not read from any setting, so a changed default has to
 * be changed here by hand. In the sample line at the end commas part the options, "!" turns one
 * off and a colon gives a value: autopickup goes on, legacy goes off, and fruit becomes plum.
 */
const OPTION_HELP = `Options that are on or off; the default stands in brackets.

   autopickup      pick up what you walk over                        [on]
   autoquiver      fill an empty quiver by yourself                  [off]
   cmdassist       explain a direction that was not understood       [on]
   confirm         ask before you attack a peaceful monster          [on]
   extmenu         choose commands by name from a menu               [off]
   fixinv          an item keeps its letter                          [on]
   hilite_pet      mark your pet on the map                          [on]
   pushweapon      keep the weapon you put down as the second one    [off]
   rest_on_space   the space bar rests                               [off]
   safe_pet        ask before you attack your pet                    [on]
   sortpack        sort what you carry by kind                       [on]
   verbose         say more about what happens                       [on]

Options with a value that can be changed while you play.

   number_pad      whether digits move you: 0 or 1
   packorder       in which order the kinds of items are listed
   pickup_types    which kinds autopickup takes; all when it is empty
   pickup_burden   how heavy a load autopickup may make: u b s n t l

Options that only count at the start of a game.

   dogname, catname, horsename    your first pet's name
   fruit                          a fruit that you like
   name                           your own name
   pettype                        dog, cat, horse or none

A line of options looks like this:

   autopickup,pickup_types:$,!legacy,fruit:plum
`;

/**
 * Here "==" stands between a name and its meaning, with blanks around it and no tab, so this list
 * can't be split in the way that COMMAND_HELP can.
 */
const WIZARD_HELP = `Debug-mode commands

   ^E           == find hidden doors and traps nearby
   ^F           == map the level
   ^G           == create a monster
   ^I           == identify everything you carry
   ^V           == go to another level
   ^W           == wish for an item
   #levelchange == set your experience level
   #wizintrinsic == give yourself an ability

Debug-mode options

   sanity_check == look for faults in the game's records at every turn
`;

/**
 * The list at the top repeats the headings below it, number and wording alike, and nothing ties
 * the two together: a section that is added, moved or renamed has to be changed in both places.
 * The option number_pad is explained in sections 3 and 6, and in OPTION_HELP too.
 */
const PORT_HELP = `                    NetHack in a window

   1. Keys with Alt
   2. Options that are on or off
   3. Options with a value
   4. The mouse
   5. Menus
   6. The number pad

1. Keys with Alt
   Alt and a letter is a command of its own: Alt+P prays.

2. Options that are on or off
   clicklook      the second mouse button tells what is there

3. Options with a value
   number_pad     1 makes the digits move you

4. The mouse
   Click a place to go there. Click yourself to pick something up.

5. Menus
   Press a line's letter to choose it, Enter to accept, Escape to leave.

6. The number pad
   Its digits move you when number_pad is 1; 5 rests.
`;

/**
 * The Record type ties this table to HelpFileName: a name added there without a text here, or a
 * text under an unknown name, doesn't compile. Readonly holds for the compiler alone, as the
 * object isn't frozen. The texts go out with their "&" lines still in them, so whoever shows one
 * has to pick the part that fits the present keys. The table has to stay below the constants,
 * since it reads them as the module loads.
 */
export const HELP_FILE_TEXTS: Readonly<Record<HelpFileName, string>> = {
  cmdhelp: COMMAND_HELP,
  help: LONG_HELP,
  hh: SHORT_HELP,
  history: HISTORY,
  keyhelp: KEY_HELP,
  opthelp: OPTION_HELP,
  wizhelp: WIZARD_HELP,
  porthelp: PORT_HELP,
};
