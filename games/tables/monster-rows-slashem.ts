// The creatures that only the third build knows, in the columns of monster-rows.ts. Each joins the end of its letter's
// group. The humans at the end of the list keep their places.

export const SLASHEM_MONSTER_ROWS = `
giant louse|a|7|1|9|4|T|bite 1d3|many
giant flea|a|3|2|12|4|T|bite 1d4|many
snow ant|a|15|3|18|3|T|bite 2d4 cold|few
giant tick|a|1|4|10|3|T|bite 1d6 drain|few
tiger beetle|a|9|6|12|3|L|bite 3d6|
spitting beetle|a|2|5|6|4|S|bite 2d6,spit 3d6 acid|
tsetse fly|a|0|2|15|4|T|bite 1d4 sleep|fly,few
migo drone|a|13|5|18|3|M|bite 1d6,sting 1d4|fly
migo warrior|a|13|7|20|2|M|bite 2d6,sting 1d6|fly,few
migo queen|a|5|12|20|-2|L|bite 2d8,sting 2d6 poison|fly,never
jiggling blob|b|11|5|3|8|S|touch 2d6|mindless
static blob|b|12|4|3|8|S|touch 1d6 shock,passive 1d6 shock|mindless
burbling blob|b|5|5|3|8|M|touch 1d6 poison|mindless
lava blob|b|9|6|5|8|M|touch 2d6 fire,passive 1d8 fire|mindless
parrot|c|10|2|18|6|T|bite 1d4|fly
cockatoo|c|15|3|18|6|T|bite 1d6|fly
basilisk|c|2|12|6|2|L|bite 2d6,gaze 0d0 stone|
large jackal|d|3|2|12|7|S|bite 1d6|few
rabid dog|d|0|4|14|6|S|bite 1d6 poison|
shadow wolf|d|0|7|14|4|M|bite 2d4|few
mist wolf|d|7|7|14|4|M|bite 2d4,breath 1d6 sleep|few
death dog|d|0|8|14|4|M|bite 2d6 disease,bite 2d6|
Cerberus|d|1|20|14|2|H|bite 3d6,bite 3d6,bite 3d6 fire|once
bloodshot eye|e|1|3|3|7|S|gaze 2d6 stun|fly
blinking eye|e|11|5|5|7|S|gaze 0d0 blind|fly
disenchanter eye|e|4|7|10|7|S|gaze 0d0 disenchant|fly
glowing eye|e|10|6|8|7|S|gaze 2d6 fire|fly
gauth|e|3|9|8|2|M|gaze 0d0 stun,gaze 2d6,bite 2d4|fly
beholder|e|3|15|8|-4|L|gaze 2d6 slow,gaze 2d6 sleep,bite 2d4|fly
kamadan|f|3|8|12|5|L|claw 1d6,claw 1d6,bite 1d10,breath 1d6 sleep|
displacer beast|f|4|10|12|2|L|claw 4d4,claw 4d4,bite 2d10|
caterwaul|f|0|6|18|5|S|bite 2d4,gaze 1d6 stun|
sabre-toothed cat|f|11|9|14|5|L|claw 2d4,claw 2d4,bite 2d12|
gnoll|g|3|2|9|5|M|weapon 2d4|armed,few
gnoll warrior|g|9|4|9|4|M|weapon 2d4,weapon 1d6|armed,few
gnoll chieftain|g|4|5|9|4|M|weapon 3d6|armed
gnoll shaman|g|12|6|9|4|M|weapon 1d6,spell 0d0|armed
statue gargoyle|g|7|8|10|-8|M|claw 2d6,claw 2d6,bite 2d8|thick
gibberling|g|5|1|9|6|S|bite 1d4|many
grimlock|g|7|3|9|5|M|weapon 1d8|armed,few
dwarf thief|h|10|4|9|10|S|weapon 1d6,claw 0d0 steal|armed
duergar|h|0|5|9|4|S|weapon 2d4|armed,few
gully dwarf|h|3|1|6|10|S|weapon 1d4|many
deep one|h|2|5|9|6|M|claw 1d6,bite 1d6|swim,few
deeper one|h|2|8|10|4|L|claw 2d6,bite 2d6|swim
deepest one|h|10|12|10|0|L|claw 3d6,bite 3d6|swim
nightgaunt|h|0|7|15|4|M|claw 1d6,hug 1d6|fly
brownie|i|3|1|12|5|T|weapon 1d4|peaceful
fire mephit|i|1|4|12|5|S|claw 1d3,breath 1d8 fire|fly
ice mephit|i|15|4|12|5|S|claw 1d3,breath 1d8 cold|fly
smoke mephit|i|7|4|12|5|S|claw 1d3,breath 1d4 blind|fly
mud mephit|i|3|4|9|5|S|claw 1d3,breath 1d4 slow|fly
spined imp|i|9|5|12|4|S|claw 1d4,sting 1d6|fly
legion imp|i|4|6|12|3|S|weapon 2d4|armed,many
yellow jelly|j|11|5|3|8|M|touch 1d4 poison,passive 1d4 stun|mindless
orange jelly|j|9|6|3|8|M|touch 1d6 acid|mindless
rancid jelly|j|10|7|3|8|M|touch 2d6 disease|mindless
giant jelly|j|5|9|3|7|H|engulf 3d6 acid|mindless
swamp kobold|k|2|1|6|9|S|weapon 1d6|armed,few
rock kobold|k|7|2|6|8|S|weapon 1d8|armed,few
kobold warrior|k|3|3|8|7|S|weapon 1d10|armed,few
kobold war chief|k|5|5|8|6|S|weapon 2d6|armed
clurichaun|l|3|6|15|6|T|weapon 1d4 stun|teleports
far darrig|l|1|7|15|5|T|weapon 1d6 gold|teleports
doormat mimic|m|9|5|3|7|M|claw 2d4 stick|hides
treasure mimic|m|11|11|3|5|L|claw 4d6 stick,bite 2d6|hides
river nymph|n|12|4|12|9|M|claw 0d0 steal|teleports,swim
ice nymph|n|15|5|12|8|M|claw 1d4 cold,claw 0d0 steal|teleports
pixie|n|10|4|14|5|T|weapon 1d4 sleep|fly
hill orc chief|o|11|4|9|9|M|weapon 2d6|armed
grund orc|o|9|3|9|9|M|weapon 2d4|armed,few
half-orc raider|o|3|5|10|8|M|weapon 2d6|armed,few
great orc|o|5|8|9|7|L|weapon 2d8|armed
black orc|o|0|6|9|8|M|weapon 2d6|armed,many
crystal piercer|p|14|11|1|-2|M|bite 5d6|hides
silver piercer|p|14|7|1|0|M|bite 4d4|hides
lamb|q|15|0|12|10|S|bite 1d2|peaceful
sheep|q|15|2|12|9|M|butt 1d4|peaceful
musk ox|q|3|4|9|7|L|butt 1d6,bite 1d4|few
wild boar|q|0|4|12|6|M|butt 1d8|few
catoblepas|q|9|10|6|3|L|butt 2d6,gaze 2d6 stun|
woolly rhino|q|3|9|12|5|L|butt 3d6|
rabid rat|r|3|2|12|6|T|bite 2d4 poison|few
hamster|r|11|0|9|9|T|bite 1d2|tame
black rat|r|0|2|12|6|T|bite 1d4|few
pack rat|r|9|3|12|6|T|bite 1d4 steal|few
were-mole|r|0|5|6|4|S|bite 1d8|digs
giant mole|r|7|6|3|0|M|bite 2d6|digs
recluse spider|s|3|3|12|3|T|bite 2d4 poison|
jumping spider|s|0|4|15|3|S|bite 1d6 poison|few
phase spider|s|13|6|15|3|L|bite 2d4 poison|phases
carrion crawler|s|10|5|12|3|L|touch 1d4 paralysis,bite 1d4|
barking spider|s|9|4|12|3|S|bite 1d6 stun|
werespider|s|5|5|12|4|M|bite 2d6 poison|never
Shelob|s|0|18|15|-2|H|bite 3d6 poison,sting 2d6 poison|once
cloaker|t|0|9|12|3|L|engulf 1d6,touch 1d6|fly,hides
stunner|t|11|8|3|3|L|engulf 1d6 stun|hides
nightmare|u|0|10|24|1|L|kick 1d10,bite 1d4,breath 2d6 fire|fly
pegasus|u|15|5|24|3|L|kick 1d6,bite 1d4|fly
red horse|u|1|6|22|4|L|kick 1d8,bite 1d6 fire|
lightning vortex|v|11|9|22|2|H|engulf 2d6 shock|fly,mindless
spectral vortex|v|5|8|20|2|H|engulf 1d8 drain|fly,mindless
ooze vortex|v|10|7|15|4|H|engulf 2d6 acid|fly,mindless
sand worm|w|11|7|6|5|L|bite 2d6|digs
fire worm|w|1|9|6|4|L|bite 2d6 fire|digs
lava worm|w|9|11|6|4|H|bite 3d6 fire|digs
acid worm|w|2|8|6|5|L|bite 2d6 acid|digs
bloodworm|w|1|3|6|6|S|bite 1d4 drain|few
giant dragonfly|x|10|3|20|3|S|bite 1d6|fly
firefly|x|11|1|15|7|T|bite 1d2 fire|fly,many
lightning bug|x|12|2|15|7|T|bite 1d4 shock|fly,few
spark bug|x|14|2|12|9|T|bite 1d4 shock|few
green light|y|10|4|15|0|S|explode 4d6 poison|fly,mindless
will-o-wisp|y|14|6|18|0|T|touch 2d6 shock|fly
bigger zruty|z|9|12|8|1|H|claw 4d4,claw 4d4,bite 4d6|strong
lamassu|A|11|9|12|2|L|claw 1d6,claw 1d6|fly
movanic deva|A|6|11|12|-2|M|weapon 2d6,weapon 2d6|fly,armed
planetar|A|14|17|15|-5|L|weapon 2d8,weapon 2d8,spell 2d6|fly,armed
solar|A|15|21|15|-8|L|weapon 3d8,weapon 3d8,spell 4d6|fly,armed
vampire raven|B|5|5|20|5|S|bite 1d6 drain|fly
crow|B|0|1|20|7|S|bite 1d4|fly,few
eagle|B|3|4|22|5|M|claw 1d6,bite 1d8|fly
phoenix|B|9|12|22|0|L|claw 2d4,bite 2d6 fire|fly,once
fire bat|B|9|3|22|6|S|bite 1d6 fire|fly,few
ice centaur|C|15|7|18|2|L|weapon 1d10,kick 1d6 cold|armed
dark centaur|C|0|8|20|1|L|weapon 2d6,kick 1d8|armed
baby shimmering dragon|D|6|12|9|0|H|bite 2d6|fly
baby deep dragon|D|5|12|9|2|H|bite 2d6|fly
shimmering dragon|D|6|15|9|-3|G|breath 4d6,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
deep dragon|D|5|15|9|-1|G|breath 4d6 drain,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
wyvern|D|3|8|12|3|L|bite 2d8,sting 1d6 poison|fly
hydra|D|10|14|5|0|G|bite 1d10,bite 1d10,bite 1d10|swim
magma elemental|E|9|9|6|2|H|claw 3d6 fire|mindless
ice elemental|E|14|9|6|2|H|claw 3d6 cold|mindless
mud elemental|E|3|8|6|3|H|claw 3d6 slow|mindless
steam elemental|E|15|9|18|2|H|engulf 2d6 fire|fly,mindless
gray fungus|F|7|3|1|7|S|touch 1d4 stick,touch 1d4 poison|mindless
black mold|F|0|5|0|9|S|passive 4d6 poison|mindless
white mold|F|15|4|0|9|S|passive 2d6 slow|mindless
memory moss|F|4|3|0|9|S|touch 0d0 mind|mindless
gnome warrior|G|9|3|8|8|S|weapon 2d4|armed,few
deep gnome|G|7|4|8|5|S|weapon 1d8|armed,few
gnome thief|G|1|3|8|10|S|weapon 1d6,claw 0d0 steal|armed
gnome miner|G|6|2|6|9|S|weapon 1d6|armed,digs,few
frost ogre giant|H|14|8|10|4|H|weapon 2d8 cold|armed
cyclops guard|H|3|11|12|2|H|weapon 3d8|armed
cloud giant|H|12|12|10|3|H|weapon 2d12|armed,few
fomorian|H|2|13|9|1|H|weapon 3d8|armed
mountain giant|H|3|11|9|3|H|weapon 2d10,weapon 2d10|armed
vorpal jabberwock|J|5|20|12|-2|L|bite 3d10,bite 3d10,claw 3d10,claw 3d10|fly
Kop Inspector|K|2|5|12|9|M|weapon 2d8|armed,never
lesser lich|L|7|8|6|2|M|touch 1d8 cold,spell 0d0|undead
ancient lich|L|12|20|9|-5|M|touch 4d6 cold,spell 0d0|undead
troll mummy|M|3|8|12|3|L|claw 2d6,claw 2d6|undead,mindless
drow mummy|M|0|7|12|3|M|claw 2d6|undead,mindless
ogre mummy|M|9|7|10|4|L|claw 2d6|undead,mindless
spirit naga hatchling|N|5|3|10|6|L|bite 1d4|
water naga hatchling|N|4|3|10|6|L|bite 1d4|swim
spirit naga|N|5|9|12|3|H|bite 2d6,gaze 0d0 sleep|
water naga|N|4|8|14|3|H|bite 2d6,spit 1d6 poison|swim
ogre mage|O|4|7|12|4|L|weapon 2d6,spell 0d0|armed
shadow ogre|O|0|9|10|2|L|weapon 3d6|armed
ogre emperor|O|13|12|10|1|L|weapon 4d5|armed
moldy pudding|P|2|8|3|7|L|bite 2d6 poison|mindless
shoggoth|P|10|17|9|0|G|bite 3d8,engulf 2d8 acid|mindless
giant shoggoth|P|13|20|9|-2|G|bite 4d8,engulf 3d8 acid|mindless
blood pudding|P|1|9|6|6|L|bite 2d8 drain|mindless
genetic engineer|Q|2|12|12|3|M|claw 1d4 shift|
doctor of folly|Q|5|9|12|4|M|claw 1d4 stun|
rot beetle|R|2|6|15|2|M|touch 0d0 decay|
leather eater|R|9|5|15|3|M|touch 0d0 decay|
king cobra|S|10|8|18|2|L|bite 3d4 poison,spit 0d0 blind|swim
asphynx|S|9|7|15|2|M|bite 2d4 poison|
copperhead|S|9|4|15|3|S|bite 1d6 poison|swim
giant anaconda|S|2|9|6|4|H|bite 1d8,hug 2d8|swim
mountain troll|T|0|12|12|-1|L|weapon 3d6,claw 2d8,bite 2d6|armed,regenerates
black troll|T|0|14|12|-3|L|weapon 3d8,claw 2d8,bite 2d8|armed,regenerates
two-headed troll|T|9|10|12|1|L|weapon 2d8,bite 2d6,bite 2d6|armed,regenerates
silver hulk|U|14|12|6|0|L|claw 4d4,claw 4d4,bite 3d5|digs,strong
vampire mage|V|12|15|14|-4|M|claw 2d8,bite 1d8 drain,spell 0d0|undead,fly,regenerates
fire vampire|V|9|11|14|0|M|claw 1d8 fire,bite 1d8 drain|undead,fly,regenerates
star vampire|V|13|13|14|-1|M|claw 1d8,bite 2d6 drain|undead,fly,regenerates
banshee|W|14|9|12|2|M|touch 1d6 drain,gaze 2d6 stun|undead,fly
shadow|W|0|4|12|5|M|touch 1d6 slow|undead,fly
spectre|W|7|9|15|2|M|touch 1d8 drain|undead,fly
elder xorn|X|9|12|9|-4|L|claw 2d4,claw 2d4,claw 2d4,bite 5d6|phases,thick
gorilla|Y|0|6|12|6|L|claw 1d6,claw 1d6,hug 1d8|
bonobo|Y|3|2|14|6|S|claw 1d3|few
abominable yeti|Y|14|8|15|4|L|claw 1d8,claw 1d8,bite 1d6|
swamp ape|Y|2|7|12|5|L|claw 1d8,claw 1d8,bite 1d6|few
ghast|Z|7|5|8|2|M|claw 1d4 paralysis,claw 1d6|undead
troll zombie|Z|3|7|8|6|L|claw 2d6,claw 2d6|undead,mindless
gnoll zombie|Z|9|3|6|9|M|claw 1d8|undead,mindless,few
drow zombie|Z|0|5|6|8|M|claw 1d8|undead,mindless,few
undead slayer|Z|5|11|10|2|M|weapon 3d6|undead,armed
wax golem|'|15|4|9|9|L|claw 1d4,claw 1d4 fire|mindless
plastic golem|'|14|5|9|8|L|claw 1d6|mindless
silver golem|'|14|12|9|4|L|claw 3d6|mindless
ruby golem|'|1|20|9|-2|L|claw 4d8|mindless
diamond golem|'|15|24|9|-5|L|claw 5d8|mindless
steel golem|'|4|20|6|0|L|weapon 4d10|mindless
human were-spider|@|5|5|12|10|M|weapon 2d4|armed
drow|@|0|6|12|8|M|weapon 2d4,weapon 2d4|armed,few
drow lord|@|4|9|12|6|M|weapon 2d6,weapon 2d6|armed
hedge wizard|@|12|6|12|8|M|weapon 1d6,spell 0d0|armed
grave robber|@|3|5|12|9|M|weapon 1d8|armed
gypsy|@|13|8|12|8|M|weapon 1d6|never,peaceful
bandit|@|9|4|12|9|M|weapon 1d8|armed,few
pirate|@|1|6|12|8|M|weapon 2d6|armed,few
black marketeer|@|0|25|18|0|M|weapon 5d5,weapon 5d5|never,armed,peaceful
poltergeist| |15|5|18|0|M|claw 1d6|undead,fly,phases
lost soul| |7|2|9|6|M|claw 1d4|undead,fly
legion devil|&|1|8|12|2|M|weapon 2d6|armed,many
spined devil|&|9|6|12|2|M|weapon 1d6,sting 2d4|fly,few
bearded devil|&|10|8|12|1|M|weapon 2d6,touch 1d6 poison|armed,few
babau|&|0|9|12|-1|M|weapon 2d6,butt 2d6|armed
lava demon|&|9|9|12|-4|M|weapon 1d6 fire,claw 1d6 fire|never
night hag|&|5|8|12|0|M|claw 1d8,bite 2d6 sleep|
shadow fiend|&|0|12|15|-3|M|claw 2d6 drain,claw 2d6|fly
mariner eel|;|2|7|12|0|H|bite 3d6|water
giant crab|;|9|5|6|2|L|claw 2d6,claw 2d6|water
giant squid|;|1|12|6|3|H|hug 2d8 drown,bite 2d6|water
octopus|;|13|6|9|4|L|hug 2d6 drown|water
sea serpent|;|6|14|14|0|G|bite 4d6|water
rhumbat|:|5|2|8|7|T|bite 1d4|
poison frog|:|10|1|6|8|T|touch 1d4 poison|few
giant newt|:|11|2|8|7|S|bite 1d6|swim
giant toad|:|3|3|6|7|S|bite 1d6|few
monitor lizard|:|7|6|8|5|M|bite 2d4|
fire lizard|:|1|7|9|4|M|bite 2d4,breath 1d6 fire|
`;
