// One creature a line, in the order in which the game numbers them:
// name|letter|colour 0-15|level|speed|armour class|size|attacks|flags
// Sizes: T tiny, S small, M human-sized, L large, H huge, G gigantic. An attack is its kind, its dice and, where it
// does more than hurt, its effect. Flags: few and many come in groups, once is unique, never isn't met by chance.

export const COMMON_MONSTER_ROWS = `
giant ant|a|3|2|18|3|T|bite 1d4|few
killer bee|a|11|1|18|-1|T|sting 1d3 poison|many,fly
soldier ant|a|4|3|18|3|T|bite 2d4,sting 3d4 poison|few
fire ant|a|1|3|18|3|T|bite 2d4,bite 2d4 fire|few
giant beetle|a|0|5|6|4|L|bite 3d6|
queen bee|a|5|9|24|-4|T|sting 1d8 poison|never,fly
acid blob|b|2|1|3|8|T|passive 1d8 acid|mindless
quivering blob|b|15|5|1|8|S|touch 1d8|mindless
gelatinous cube|b|6|6|6|8|L|touch 2d4 paralysis,passive 1d4 paralysis|mindless
chickatrice|c|3|4|4|8|T|bite 1d2,touch 0d0 stone|few
cockatrice|c|11|5|6|6|S|bite 1d3,touch 0d0 stone|
pyrolisk|c|1|6|6|6|S|gaze 2d6 fire|
jackal|d|3|0|12|7|S|bite 1d2|few
fox|d|1|1|14|7|S|bite 1d3|
coyote|d|3|1|12|7|S|bite 1d3|few
werejackal|d|3|2|12|7|S|bite 1d4 were|never
little dog|d|15|2|18|6|S|bite 1d6|tame
dingo|d|11|4|16|5|M|bite 1d6|
dog|d|15|4|16|5|M|bite 1d6|tame
large dog|d|15|6|15|4|M|bite 2d4|tame
wolf|d|3|5|12|4|M|bite 2d4|few
werewolf|d|3|5|12|4|M|bite 2d6 were|never
winter wolf cub|d|6|5|12|4|S|bite 1d8,breath 1d8 cold|few
warg|d|3|7|12|4|M|bite 2d6|few
winter wolf|d|6|7|12|4|L|bite 2d6,breath 2d6 cold|
hell hound pup|d|1|7|12|4|S|bite 2d6,breath 2d6 fire|few
hell hound|d|1|12|14|2|L|bite 3d6,breath 3d6 fire|
gas spore|e|7|1|3|10|S|explode 4d6|fly,mindless
floating eye|e|4|2|1|9|S|passive 0d70 paralysis|fly
freezing sphere|e|15|6|13|4|S|explode 4d6 cold|fly,mindless
flaming sphere|e|1|6|13|4|S|explode 4d6 fire|fly,mindless
shocking sphere|e|12|6|13|4|S|explode 4d6 shock|fly,mindless
kitten|f|15|0|18|6|S|bite 1d6|tame
housecat|f|15|4|16|5|S|bite 1d6|tame
jaguar|f|3|4|15|6|L|claw 1d4,claw 1d4,bite 1d8|
lynx|f|6|5|15|6|S|claw 1d4,claw 1d4,bite 1d10|
panther|f|0|7|15|6|L|claw 1d6,claw 1d6,bite 1d10|
large cat|f|15|6|15|4|S|bite 2d4|tame
tiger|f|11|6|12|6|L|claw 2d4,claw 2d4,bite 1d10|
gremlin|g|2|5|12|2|S|weapon 1d6,bite 1d4,claw 0d0 curse|swim
gargoyle|g|3|6|10|-4|M|claw 2d6,claw 2d6,bite 2d4|thick
winged gargoyle|g|5|9|15|-2|M|claw 3d6,claw 3d6,bite 3d4|fly,thick
hobbit|h|2|1|9|10|S|weapon 1d6|armed
dwarf|h|1|2|6|10|S|weapon 1d8|armed,digs,gold
bugbear|h|3|3|9|5|L|weapon 2d4|armed
dwarf lord|h|4|4|6|10|S|weapon 2d4,weapon 2d4|armed,digs,gold
dwarf king|h|5|6|6|10|S|weapon 2d6,weapon 2d6|armed,digs,gold
mind flayer|h|5|8|12|5|M|weapon 1d4,tentacle 2d1 mind,tentacle 2d1 mind|fly,armed
master mind flayer|h|5|13|12|0|M|weapon 1d8,tentacle 2d1 mind,tentacle 2d1 mind,tentacle 2d1 mind|fly,armed
manes|i|1|1|3|7|S|claw 1d3,claw 1d3,bite 1d4|many
homunculus|i|2|2|12|6|T|bite 1d3 sleep|fly
imp|i|1|3|12|2|T|claw 1d4|regenerates
lemure|i|3|3|3|7|M|claw 1d3|many,regenerates,mindless
quasit|i|4|3|15|2|S|claw 1d2,claw 1d2,bite 1d4 poison|regenerates
tengu|i|6|6|13|5|S|bite 1d7|teleports
blue jelly|j|4|4|0|8|M|passive 0d6 cold|mindless
spotted jelly|j|2|5|0|8|M|passive 0d6 acid|mindless
ochre jelly|j|3|6|3|8|M|engulf 3d6 acid,passive 3d6 acid|mindless
kobold|k|3|0|6|10|S|weapon 1d5|armed
large kobold|k|1|1|6|10|S|weapon 1d10|armed
kobold lord|k|5|2|6|10|S|weapon 2d4|armed
kobold shaman|k|12|2|6|6|S|spell 0d0|
leprechaun|l|2|5|15|8|T|claw 1d2 gold|teleports
small mimic|m|3|7|3|7|M|claw 3d4|hides
large mimic|m|1|8|3|7|L|claw 3d4 stick|hides
giant mimic|m|5|9|3|7|L|claw 3d6 stick,claw 3d6 stick|hides
wood nymph|n|2|3|12|9|M|claw 0d0 steal,claw 0d0 steal|teleports
water nymph|n|4|3|12|9|M|claw 0d0 steal,claw 0d0 steal|teleports,swim
mountain nymph|n|3|3|12|9|M|claw 0d0 steal,claw 0d0 steal|teleports
goblin|o|7|0|6|10|S|weapon 1d6|armed
hobgoblin|o|3|1|9|10|M|weapon 1d6|armed
orc|o|1|1|9|10|M|weapon 1d8|armed,never
hill orc|o|11|1|9|10|M|weapon 1d6|armed,many
Mordor orc|o|4|3|5|10|M|weapon 1d6|armed,many
Uruk-hai|o|0|3|7|10|M|weapon 1d8|armed,many
orc shaman|o|12|3|9|5|M|spell 0d0|
orc-captain|o|5|5|5|10|M|weapon 2d4,weapon 2d4|armed
rock piercer|p|7|3|1|3|S|bite 2d6|hides
iron piercer|p|6|5|2|0|M|bite 3d6|hides
glass piercer|p|15|9|1|0|M|bite 4d6|hides
rothe|q|3|2|9|7|L|bite 1d3,bite 1d3,bite 1d8|few
mumak|q|7|5|9|0|L|butt 4d12,bite 2d6|
leocrotta|q|1|6|18|4|L|claw 2d6,bite 2d6,claw 2d6|
wumpus|q|6|8|3|2|L|bite 3d6|
titanothere|q|7|12|12|6|L|claw 2d8|
baluchitherium|q|7|14|12|5|L|claw 5d4,claw 5d4|
mastodon|q|0|20|12|5|L|butt 4d8,butt 4d8|
sewer rat|r|3|0|12|7|T|bite 1d3|few
giant rat|r|3|1|10|7|T|bite 1d3|few
rabid rat|r|3|2|12|6|T|bite 2d4 poison|
wererat|r|3|2|12|6|T|bite 1d4 were|never
rock mole|r|7|3|3|0|S|bite 1d6|digs
woodchuck|r|3|3|3|0|S|bite 1d6|never
cave spider|s|7|1|12|3|T|bite 1d1|few
centipede|s|11|2|4|3|T|bite 1d3 poison|
giant spider|s|5|5|15|4|L|bite 2d4 poison|strong
scorpion|s|1|5|15|3|S|claw 1d2,claw 1d2,sting 1d4 poison|
lurker above|t|7|10|3|3|H|engulf 1d8 digest|fly,hides
trapper|t|2|12|3|3|H|engulf 1d10 digest|hides
pony|u|3|2|16|6|M|kick 1d6,bite 1d2|tame
white unicorn|u|15|4|24|2|L|butt 1d12,kick 1d6|jewels
gray unicorn|u|7|4|24|2|L|butt 1d12,kick 1d6|jewels
black unicorn|u|0|4|24|2|L|butt 1d12,kick 1d6|jewels
horse|u|3|2|20|5|L|kick 1d8,bite 1d3|tame
warhorse|u|3|7|24|4|L|kick 1d10,bite 1d4|tame
fog cloud|v|7|3|1|0|H|engulf 1d6|fly,mindless
dust vortex|v|3|4|20|2|H|engulf 2d8 blind|fly,mindless
ice vortex|v|6|5|20|2|H|engulf 1d6 cold|fly,mindless
energy vortex|v|12|6|20|2|H|engulf 1d6 shock,passive 0d4 shock|fly,mindless
steam vortex|v|4|7|22|2|H|engulf 1d8 fire|fly,mindless
fire vortex|v|11|8|22|2|H|engulf 1d10 fire,passive 0d4 fire|fly,mindless
baby long worm|w|3|5|3|5|L|bite 1d4|
baby purple worm|w|5|8|3|5|L|bite 1d6|
long worm|w|3|9|3|5|G|bite 2d4|
purple worm|w|5|15|9|6|G|bite 2d8,engulf 1d10 digest|
grid bug|x|5|0|12|9|T|bite 1d1 shock|few
xan|x|1|7|18|-4|T|sting 1d4 legs|fly
yellow light|y|11|3|13|0|S|explode 10d20 blind|fly,mindless
black light|y|0|5|15|0|S|explode 10d12 hallucination|fly,mindless
zruty|z|3|9|8|3|L|claw 3d4,claw 3d4,bite 3d6|strong
couatl|A|2|8|10|5|L|bite 2d4 poison,bite 1d3,hug 2d4|fly,few
Aleax|A|11|10|8|0|M|weapon 1d6,weapon 1d6,kick 1d4|never,armed
Angel|A|15|14|10|-4|M|weapon 2d6,weapon 2d6,claw 1d4,spell 2d6|fly,armed
ki-rin|A|11|16|18|-5|L|kick 2d4,kick 2d4,butt 3d6,spell 2d6|fly
Archon|A|5|19|16|-6|L|weapon 2d4,weapon 2d4,gaze 2d6 blind,claw 1d8,spell 4d6|fly,armed
bat|B|3|0|22|8|T|bite 1d4|fly,few
giant bat|B|1|2|22|7|S|bite 1d6|fly
raven|B|0|4|20|6|S|bite 1d5,claw 1d5 blind|fly
vampire bat|B|0|5|20|6|S|bite 1d6,bite 0d0 poison|fly
plains centaur|C|3|4|18|4|L|weapon 1d6,kick 1d6|armed
forest centaur|C|2|5|18|3|L|weapon 1d8,kick 1d6|armed
mountain centaur|C|6|6|20|2|L|weapon 1d10,kick 1d6,kick 1d6|armed
baby gray dragon|D|7|12|9|2|H|bite 2d6|fly
baby silver dragon|D|14|12|9|2|H|bite 2d6|fly
baby red dragon|D|1|12|9|2|H|bite 2d6|fly
baby white dragon|D|15|12|9|2|H|bite 2d6|fly
baby orange dragon|D|9|12|9|2|H|bite 2d6|fly
baby black dragon|D|0|12|9|2|H|bite 2d6|fly
baby blue dragon|D|4|12|9|2|H|bite 2d6|fly
baby green dragon|D|2|12|9|2|H|bite 2d6|fly
baby yellow dragon|D|11|12|9|2|H|bite 2d6|fly
gray dragon|D|7|15|9|-1|G|breath 4d6,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
silver dragon|D|14|15|9|-1|G|breath 4d6 cold,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
red dragon|D|1|15|9|-1|G|breath 6d6 fire,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
white dragon|D|15|15|9|-1|G|breath 4d6 cold,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
orange dragon|D|9|15|9|-1|G|breath 4d25 sleep,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
black dragon|D|0|15|9|-1|G|breath 4d10 disintegration,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
blue dragon|D|4|15|9|-1|G|breath 4d6 shock,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
green dragon|D|2|15|9|-1|G|breath 4d6 poison,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
yellow dragon|D|11|15|9|-1|G|breath 4d6 acid,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels
stalker|E|15|8|12|3|L|claw 4d4|fly
air elemental|E|6|8|36|2|H|engulf 1d10|fly,mindless
fire elemental|E|11|8|12|2|H|claw 3d6 fire,passive 0d4 fire|fly,mindless
earth elemental|E|3|8|6|2|H|claw 4d6|mindless,thick
water elemental|E|4|8|6|2|H|claw 5d6|mindless,swim
lichen|F|10|0|1|9|S|touch 0d0 stick|mindless
brown mold|F|3|1|0|9|S|passive 6d4 cold|mindless
yellow mold|F|11|1|0|9|S|passive 1d4,passive 0d0 poison|mindless
green mold|F|2|1|0|9|S|passive 4d6 acid|mindless
red mold|F|1|3|0|9|S|passive 0d4 fire|mindless
shrieker|F|5|2|1|7|S||mindless
violet fungus|F|5|3|1|7|S|touch 1d4,touch 0d0 stick|mindless
gnome|G|3|1|6|10|S|weapon 1d6|armed,few
gnome lord|G|4|3|8|10|S|weapon 1d8|armed
gnomish wizard|G|12|3|10|4|S|spell 0d0|
gnome king|G|5|5|10|10|S|weapon 2d6|armed
giant|H|1|6|6|0|H|weapon 2d10|armed,never
stone giant|H|7|6|6|0|H|weapon 2d10|armed,few
hill giant|H|6|8|10|6|H|weapon 2d8|armed,few
fire giant|H|11|9|12|4|H|weapon 2d10|armed,few
frost giant|H|15|10|12|3|H|weapon 2d12|armed,few
ettin|H|3|10|12|3|H|weapon 2d8,weapon 3d6|armed
storm giant|H|4|16|10|3|H|weapon 2d12|armed,few
titan|H|5|16|18|-3|H|weapon 2d8,spell 0d0|fly,armed
minotaur|H|3|15|15|6|L|claw 3d10,claw 3d10,butt 2d8|never
jabberwock|J|9|15|12|-2|L|bite 2d10,bite 2d10,claw 2d10,claw 2d10|fly
Keystone Kop|K|4|1|6|10|M|weapon 1d4|armed,never,many
Kop Sergeant|K|4|2|8|10|M|weapon 1d6|armed,never,few
Kop Lieutenant|K|6|3|10|10|M|weapon 1d8|armed,never
Kop Kaptain|K|5|4|12|10|M|weapon 2d6|armed,never
lich|L|3|11|6|0|M|touch 1d10 cold,spell 0d0|undead
demilich|L|1|14|9|-2|M|touch 3d4 cold,spell 0d0|undead
master lich|L|5|17|9|-4|M|touch 3d6 cold,spell 0d0|undead
arch-lich|L|5|25|9|-6|M|touch 5d6 cold,spell 0d0|undead
kobold mummy|M|3|3|8|6|S|claw 1d4|undead,mindless
gnome mummy|M|1|4|10|6|S|claw 1d6|undead,mindless
orc mummy|M|7|5|10|5|M|claw 1d6|undead,mindless
dwarf mummy|M|1|5|10|5|S|claw 1d6|undead,mindless
elf mummy|M|2|6|12|4|M|claw 2d4|undead,mindless
human mummy|M|7|6|12|4|M|claw 2d4,claw 2d4|undead,mindless
ettin mummy|M|4|7|12|4|H|claw 2d6,claw 2d6|undead,mindless
giant mummy|M|6|8|14|3|H|claw 3d4,claw 3d4|undead,mindless
red naga hatchling|N|1|3|10|6|L|bite 1d4|
black naga hatchling|N|0|3|10|6|L|bite 1d4|
golden naga hatchling|N|11|3|10|6|L|bite 1d4|
guardian naga hatchling|N|2|3|10|6|L|bite 1d4|
red naga|N|1|6|12|4|H|bite 2d4,breath 2d6 fire|
black naga|N|0|8|14|2|H|bite 2d6,spit 0d0 acid|
golden naga|N|11|10|14|2|H|bite 2d6,spell 4d6|
guardian naga|N|2|12|16|0|H|bite 1d6 paralysis,spit 1d6 poison,hug 2d4|
ogre|O|3|5|10|5|L|weapon 2d5|armed,few
ogre lord|O|1|7|12|3|L|weapon 2d6|armed
ogre king|O|5|9|14|4|L|weapon 3d5|armed
gray ooze|P|7|3|1|8|M|bite 2d8 rust|mindless
brown pudding|P|3|5|3|8|M|bite 0d0 decay|mindless
green slime|P|2|6|6|6|L|touch 1d4 slime|mindless,never
black pudding|P|0|10|3|6|L|bite 3d8 corrode,passive 0d0 corrode|mindless
quantum mechanic|Q|6|7|12|3|M|claw 1d4 teleport|
rust monster|R|3|5|18|2|M|touch 0d0 rust,touch 0d0 rust,passive 0d0 rust|swim
disenchanter|R|4|12|12|-10|L|claw 4d4 disenchant|
garter snake|S|2|1|8|8|T|bite 1d2|many,swim
snake|S|3|4|15|3|S|bite 1d6 poison|swim,hides
water moccasin|S|1|4|15|3|S|bite 1d6 poison|swim,many
python|S|5|6|3|5|L|bite 1d4,hug 1d4,hug 2d4|swim
pit viper|S|4|6|15|2|M|bite 1d4 poison,bite 1d4 poison|swim,hides
cobra|S|4|6|18|2|M|bite 2d4 poison,spit 0d0 blind|swim,hides
troll|T|3|7|12|4|L|weapon 4d2,claw 4d2,bite 2d6|armed,regenerates
ice troll|T|15|9|10|2|L|weapon 2d6,claw 2d6,bite 2d6|armed,regenerates
rock troll|T|6|9|12|0|L|weapon 3d6,claw 2d8,bite 2d6|armed,regenerates
water troll|T|4|11|14|4|L|weapon 2d8,claw 2d8,bite 2d6|armed,regenerates,swim,never
Olog-hai|T|5|13|12|-4|L|weapon 2d8,claw 2d8,bite 2d6|armed,regenerates
umber hulk|U|3|9|6|2|L|claw 3d4,claw 3d4,bite 2d5,gaze 0d0 confusion|digs,strong
vampire|V|1|10|12|1|M|claw 1d6,bite 1d6 drain|undead,fly,regenerates
vampire lord|V|4|12|14|0|M|claw 1d8,bite 1d8 drain|undead,fly,regenerates
Vlad the Impaler|V|5|14|18|-3|M|weapon 1d10,bite 1d10 drain|undead,fly,regenerates,once
barrow wight|W|7|3|12|5|M|weapon 0d0 drain,spell 0d0,claw 1d4 cold|undead,armed
wraith|W|0|6|12|4|M|touch 1d6 drain|undead,fly
Nazgul|W|5|13|12|0|M|weapon 1d4 drain,breath 2d25 sleep|undead,armed
xorn|X|3|8|9|-2|M|claw 1d3,claw 1d3,claw 1d3,bite 4d6|phases,thick
monkey|Y|7|2|12|6|S|claw 0d0 steal,bite 1d3|
ape|Y|3|4|12|6|L|claw 1d3,claw 1d3,bite 1d6|few
owlbear|Y|3|5|12|5|L|claw 1d6,claw 1d6,hug 2d8|
yeti|Y|15|5|15|6|L|claw 1d6,claw 1d6,bite 1d4|
carnivorous ape|Y|0|6|12|6|L|claw 1d4,claw 1d4,hug 1d8|
sasquatch|Y|7|7|15|6|L|claw 1d6,claw 1d6,kick 1d8|
kobold zombie|Z|3|0|6|10|S|bite 1d4|undead,mindless
gnome zombie|Z|3|1|6|10|S|claw 1d6|undead,mindless
orc zombie|Z|7|2|6|9|M|claw 1d6|undead,mindless,few
dwarf zombie|Z|1|2|6|9|S|claw 1d6|undead,mindless,few
elf zombie|Z|2|3|6|9|M|claw 1d7|undead,mindless,few
human zombie|Z|15|4|6|8|M|claw 1d8|undead,mindless,few
ettin zombie|Z|4|6|8|6|H|claw 1d10,claw 1d10|undead,mindless
ghoul|Z|0|3|6|4|M|claw 1d2 paralysis,claw 1d3|undead,mindless
giant zombie|Z|6|8|8|6|H|claw 2d8,claw 1d8|undead,mindless
skeleton|Z|15|12|8|4|M|weapon 2d6,touch 1d6 slow|undead,mindless,never
straw golem|'|11|3|12|10|L|claw 1d2,claw 1d2|mindless
paper golem|'|15|3|12|10|L|claw 1d3|mindless
rope golem|'|3|4|9|8|L|claw 1d4,claw 1d4,hug 6d1|mindless
gold golem|'|11|5|9|6|L|claw 2d3,claw 2d3|mindless
leather golem|'|3|6|6|6|L|claw 1d6,claw 1d6|mindless
wood golem|'|3|7|3|4|L|claw 3d4|mindless
flesh golem|'|1|9|8|9|L|claw 2d8,claw 2d8|mindless
clay golem|'|3|11|7|7|L|claw 3d10|mindless
stone golem|'|7|14|6|5|L|claw 3d8|mindless
glass golem|'|6|16|6|1|L|claw 2d8,claw 2d8|mindless
iron golem|'|6|18|6|3|L|weapon 4d10,breath 4d6 poison|mindless
human|@|15|0|12|10|M|weapon 1d6|never,armed
wererat|@|3|2|12|10|M|weapon 2d4|armed
werejackal|@|1|2|12|10|M|weapon 2d4|armed
werewolf|@|9|5|12|10|M|weapon 2d4|armed
elf|@|15|10|12|10|M|weapon 2d4,weapon 2d4|never,armed
Woodland-elf|@|2|4|12|10|M|weapon 2d4,weapon 2d4|armed,few
Green-elf|@|10|5|12|10|M|weapon 2d6,weapon 2d6|armed,few
Grey-elf|@|7|6|12|10|M|weapon 2d4,weapon 2d4|armed,few
elf-lord|@|12|8|12|10|M|weapon 2d4,weapon 2d4|armed,few
Elvenking|@|5|9|12|10|M|weapon 2d4,weapon 2d4|armed
doppelganger|@|15|9|12|5|M|weapon 1d12|shifts
shopkeeper|@|15|12|18|0|M|weapon 4d4,weapon 4d4|never,armed,peaceful
guard|@|4|12|12|10|M|weapon 4d10|never,armed,peaceful
prisoner|@|15|12|12|10|M|weapon 1d6|never,peaceful
Oracle|@|12|12|0|0|M|passive 0d4|once,peaceful
aligned priest|@|15|12|12|10|M|weapon 4d10,kick 1d4,spell 0d0|never,armed,peaceful
high priest|@|15|25|15|7|M|weapon 4d10,kick 2d8,spell 2d8|never,armed,peaceful
soldier|@|7|6|10|3|M|weapon 1d8|armed,few
sergeant|@|1|8|10|0|M|weapon 2d6|armed,few
nurse|@|15|11|6|0|M|claw 2d6 heal|
lieutenant|@|2|10|10|-4|M|weapon 3d4,weapon 3d4|armed
captain|@|4|12|10|-6|M|weapon 4d4,weapon 4d4|armed
watchman|@|7|10|10|0|M|weapon 1d8|never,armed,peaceful
watch captain|@|2|12|10|-2|M|weapon 3d4,weapon 3d4|never,armed,peaceful
Medusa|@|10|20|12|2|L|weapon 2d4,claw 1d8,gaze 0d0 stone,bite 1d6 poison|once,fly,swim
Wizard of Yendor|@|5|30|12|-8|M|claw 2d12 steal,spell 0d0|once,fly,regenerates
Croesus|@|5|20|15|0|M|weapon 4d10|once,gold
ghost| |7|10|3|-5|M|claw 1d1|undead,fly,phases,never
shade| |0|12|10|10|M|claw 2d6 paralysis,claw 1d6 slow|undead,fly,phases,never
water demon|&|4|8|12|-4|M|weapon 1d3,claw 1d3,bite 1d3|armed,swim,never
succubus|&|7|6|12|0|M|bite 0d0 seduce,claw 1d3,claw 1d3|fly
horned devil|&|3|6|9|-5|M|weapon 1d4,bite 2d3,butt 1d6|armed,few
incubus|&|7|6|12|0|M|bite 0d0 seduce,claw 1d3,claw 1d3|fly
erinys|&|1|7|12|2|M|weapon 2d4 poison|armed,few
barbed devil|&|1|8|12|0|M|claw 2d4,claw 2d4,sting 3d4|few
marilith|&|1|7|12|-6|L|weapon 2d4,weapon 2d4,claw 2d4,hug 2d6|armed
vrock|&|1|8|12|0|L|claw 1d4,claw 1d4,claw 1d8,bite 1d6|few
hezrou|&|1|9|6|-2|L|claw 1d3,claw 1d3,bite 4d4|few
bone devil|&|7|9|15|-1|L|weapon 3d4,sting 2d4 poison|armed,few
ice devil|&|15|11|6|-4|L|claw 1d4,claw 1d4,bite 2d4,sting 3d4 cold|
nalfeshnee|&|1|11|9|-1|L|claw 1d4,claw 1d4,bite 2d4,spell 0d0|
pit fiend|&|1|13|6|-3|L|weapon 4d2,weapon 4d2,hug 2d4|armed
sandestin|&|7|13|12|4|M|weapon 2d6,weapon 2d6|shifts
balrog|&|1|16|5|-2|L|weapon 8d4,weapon 4d6|fly,armed
Juiblex|&|10|50|3|-7|L|engulf 4d10 disease,spit 3d6 acid|once,fly
Yeenoghu|&|5|56|18|-5|L|weapon 3d6,weapon 2d8 confusion,claw 1d6 paralysis|once,fly
Orcus|&|5|66|9|-6|H|weapon 3d6,claw 3d4,claw 3d4,sting 2d4 poison|once,fly
Geryon|&|5|72|3|-3|H|claw 3d6,claw 3d6,sting 2d4 poison|once,fly
Dispater|&|5|78|15|-2|M|weapon 4d6,spell 6d6|once,fly
Baalzebub|&|5|89|9|-5|L|bite 2d6 poison,gaze 2d6 stun|once,fly
Asmodeus|&|5|105|12|-7|H|claw 4d4,spell 6d6 cold|once,fly
Demogorgon|&|5|106|15|-8|H|spell 8d6,sting 1d4 drain,claw 1d6 disease|once,fly
Death|&|5|30|12|-5|M|touch 8d8 death,touch 8d8 death|once,fly,never
Pestilence|&|5|30|12|-5|M|touch 8d8 disease,touch 8d8 disease|once,fly,never
Famine|&|5|30|12|-5|M|touch 8d8 hunger,touch 8d8 hunger|once,fly,never
djinni|&|11|7|12|4|M|weapon 2d8|fly,never
jellyfish|;|4|3|3|6|S|sting 3d3 poison|water
piranha|;|1|5|12|4|S|bite 2d6|water,few
shark|;|7|12|12|2|H|bite 5d6|water
giant eel|;|6|5|9|-1|H|bite 3d6,touch 0d0 drown|water
electric eel|;|12|7|10|-3|H|bite 4d6 shock,touch 0d0 drown|water
kraken|;|1|20|3|6|H|claw 2d4,claw 2d4,hug 2d6 drown,bite 5d4|water
newt|:|11|0|6|8|T|bite 1d3|swim
gecko|:|2|1|6|8|T|bite 1d3|
iguana|:|3|2|6|7|T|bite 1d4|
baby crocodile|:|3|3|6|7|M|bite 1d4|swim
lizard|:|2|5|6|6|T|bite 1d5|
chameleon|:|3|6|5|6|T|bite 4d2|shifts
crocodile|:|3|6|9|5|L|bite 4d2,claw 1d12|swim
salamander|:|9|8|12|-1|M|weapon 2d8,touch 1d6 fire,hug 2d6,hug 3d6 fire|never
long worm tail|~|3|0|0|0|S||never
archeologist|@|15|10|12|10|M|weapon 1d6,weapon 1d6|never,armed
barbarian|@|15|10|12|10|M|weapon 1d6,weapon 1d6|never,armed
caveman|@|15|10|12|10|M|weapon 2d4|never,armed
cavewoman|@|15|10|12|10|M|weapon 2d4|never,armed
healer|@|15|10|12|10|M|weapon 1d6|never,armed
knight|@|15|10|12|10|M|weapon 1d6,weapon 1d6|never,armed
monk|@|15|10|12|10|M|claw 1d8,kick 1d8|never
priest|@|15|10|12|10|M|weapon 1d6|never,armed
priestess|@|15|10|12|10|M|weapon 1d6|never,armed
ranger|@|15|10|12|10|M|weapon 1d4|never,armed
rogue|@|15|10|12|10|M|weapon 1d6,weapon 1d6|never,armed
samurai|@|15|10|12|10|M|weapon 1d8,weapon 1d8|never,armed
tourist|@|15|10|12|10|M|weapon 1d6,weapon 1d6|never,armed
valkyrie|@|15|10|12|10|M|weapon 1d8,weapon 1d8|never,armed
wizard|@|15|10|12|10|M|weapon 1d6|never,armed
Lord Carnarvon|@|5|20|12|0|M|weapon 1d6,weapon 1d6|once,never,armed,peaceful
Pelias|@|5|20|12|0|M|weapon 1d6,weapon 1d6|once,never,armed,peaceful
Shaman Karnov|@|5|20|12|0|M|weapon 2d4|once,never,armed,peaceful
Hippocrates|@|5|20|12|0|M|weapon 1d6|once,never,armed,peaceful
King Arthur|@|5|20|12|0|M|weapon 1d6,weapon 1d6|once,never,armed,peaceful
Grand Master|@|0|25|12|0|M|claw 4d10,kick 2d8|once,never,peaceful
Arch Priest|@|15|25|12|7|M|weapon 4d10,kick 2d8|once,never,armed,peaceful
Orion|@|5|20|12|0|H|weapon 1d6|once,never,armed,peaceful
Master of Thieves|@|5|20|12|0|M|weapon 2d6,weapon 2d6|once,never,armed,peaceful
Lord Sato|@|5|20|12|0|M|weapon 1d8,weapon 1d6|once,never,armed,peaceful
Twoflower|@|15|20|12|10|M|weapon 1d6,weapon 1d6|once,never,armed,peaceful
Norn|@|5|20|12|0|M|weapon 1d8,weapon 1d6|once,never,armed,peaceful
Neferet the Green|@|2|20|12|0|M|weapon 1d6,spell 2d8|once,never,armed,peaceful
Minion of Huhetotl|&|1|16|12|-2|L|weapon 8d4,weapon 4d6,claw 2d6 steal|once,never,armed
Thoth Amon|@|5|16|12|0|M|weapon 1d6,claw 2d6 steal|once,never,armed
Chromatic Dragon|D|5|16|12|0|G|breath 6d8,bite 4d8,claw 4d8,sting 1d6 steal|once,never
Cyclops|H|7|18|12|0|H|weapon 4d8,weapon 4d8,claw 2d6 steal|once,never,armed
Ixoth|D|1|15|12|-1|G|breath 8d6 fire,bite 4d8,claw 2d4 steal|once,never
Master Kaen|@|5|25|12|-10|M|claw 16d2,claw 16d2,claw 1d4 steal|once,never
Nalzok|&|1|16|12|-2|L|weapon 8d4,weapon 4d6,claw 2d6 steal|once,never,armed
Scorpius|s|5|15|12|10|H|claw 2d6,claw 2d6 steal,sting 1d4 disease|once,never
Master Assassin|@|5|15|12|0|M|weapon 2d6 poison,weapon 2d8,claw 2d6 steal|once,never,armed
Ashikaga Takauji|@|5|15|12|0|M|weapon 2d6,weapon 2d6,claw 2d6 steal|once,never,armed
Lord Surtur|H|5|15|12|2|H|weapon 2d10,weapon 2d10,claw 2d6 steal|once,never,armed
Dark One|@|0|15|12|0|M|weapon 1d6,weapon 1d6,claw 1d4 steal|once,never,armed
student|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
chieftain|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
neanderthal|@|15|5|12|10|M|weapon 2d4|never,armed,peaceful
attendant|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
page|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
abbot|@|15|5|12|10|M|claw 8d2,kick 3d2 stun|never,peaceful
acolyte|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
hunter|@|15|5|12|10|M|weapon 1d4|never,armed,peaceful
thug|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
ninja|@|15|5|12|10|M|weapon 1d8|never,armed
roshi|@|15|5|12|10|M|weapon 1d8|never,armed,peaceful
guide|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
warrior|@|15|5|12|10|M|weapon 1d8|never,armed,peaceful
apprentice|@|15|5|12|10|M|weapon 1d6|never,armed,peaceful
`;
