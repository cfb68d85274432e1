// The third build's creatures, in its own order: those of monster-rows.ts by their names, the others in the same columns.

export const SLASHEM_MONSTER_ROWS = `
giant ant
giant tick|a|7|1|12|9|T|bite 1d1|few,never
killer bee
giant flea|a|7|3|14|8|T|bite 1d2,bite 1d2|few,never
soldier ant, fire ant
snow ant|a|6|3|18|3|T|bite 2d4,bite 2d4 cold|few
giant beetle
giant louse|a|7|5|16|6|T|bite 1d4,bite 1d4|few,never
tsetse fly|a|2|3|15|0|T|sting 1d3 sleep,sting 1d3|few,fly
migo drone|a|2|7|12|0|M|sting 1d3 poison|many,fly
queen bee
yellow jacket|a|11|8|15|2|S|sting 1d6 poison|many,fly
black wasp|a|11|9|15|2|M|sting 2d6 poison|many,fly
migo warrior|a|11|10|18|-3|M|sting 1d3 poison,bite 2d4|few,fly
giant wasp|a|0|12|15|2|M|sting 2d8 poison|many,fly
spitting beetle|a|3|14|6|-4|L|bite 4d6,spit 2d6 acid|
migo queen|a|5|15|15|-3|L|sting 1d3 mind,bite 6d8|never,fly
assassin bug|a|0|10|24|4|L|bite 4d6 poison|
killer beetle|a|9|19|6|-4|L|bite 6d6|
acid blob, quivering blob, gelatinous cube
jiggling blob|b|5|10|6|8|L|touch 2d8,passive 2d4 acid|mindless
lava blob|b|1|10|6|8|L|touch 4d4 fire,passive 2d6 fire|mindless
static blob|b|12|12|6|8|L|touch 3d8 shock,passive 3d4 shock|mindless
burbling blob|b|0|14|6|8|L|touch 2d8,passive 5d4 acid|mindless
chicken|c|3|2|15|8|S|bite 1d3|tame,few
cockatoo|c|15|3|15|6|S|bite 1d4|tame,few
chickatrice, cockatrice, pyrolisk
parrot|c|2|7|15|6|S|bite 2d6|tame
jackal, fox, coyote, werejackal, little dog, dog, large dog
pit bull|d|15|11|15|4|M|bite 4d4|tame
dingo puppy|d|11|2|18|6|S|bite 1d6|
dingo
large dingo|d|11|6|15|4|M|bite 2d4|
wolf
death dog|d|0|2|12|7|S|bite 1d10,bite 1d10|few
rabid wolf|d|3|6|12|4|S|bite 2d4 poison|
werewolf, warg, winter wolf cub, winter wolf, hell hound pup
wolverine|d|7|9|15|4|M|bite 4d6,claw 2d6|
shadow wolf|d|0|11|15|4|M|bite 4d6 cold,bite 2d6|few
mist wolf|d|2|12|18|4|M|bite 4d6 cold,bite 2d6|few
hell hound
Cerberus|d|5|17|16|2|L|bite 6d8,bite 6d8,bite 4d8,breath 3d8 fire|once
gas spore, floating eye
glowing eye|e|11|5|3|4|S|gaze 3d4 blind|fly,mindless
freezing sphere, flaming sphere, shocking sphere
bloodshot eye|e|1|6|3|4|S|gaze 3d4 stun|fly,mindless
blinking eye|e|6|8|12|4|S|gaze 0d0 teleport|fly,teleports,mindless
kitten, housecat, jaguar, lynx, panther
werepanther|f|0|5|15|6|L|bite 1d10 were,claw 1d6,claw 1d6|never,regenerates
large cat
kamadan|f|9|4|12|4|L|breath 1d6 sleep,bite 1d3,bite 1d3,bite 1d3|
displacer beast|f|4|12|12|-10|L|claw 4d4,claw 4d4,bite 2d10|
caterwaul|f|7|6|24|4|M|claw 1d4,claw 1d4,bite 1d6|
tiger
weretiger|f|11|7|12|6|L|bite 2d6 were,claw 2d5,claw 2d5|never,regenerates
sabre-toothed cat|f|11|9|12|6|L|claw 4d4,claw 4d4,bite 2d10|
hellcat|f|1|12|12|6|L|claw 4d4,claw 4d4,bite 3d10 fire|
gremlin, gargoyle, winged gargoyle
statue gargoyle|g|7|4|9|5|M|claw 1d3,claw 1d3|mindless
hobbit, dwarf
dwarf thief|h|0|2|6|10|M|weapon 1d8,touch 0d0 steal|never,digs,armed
bugbear, dwarf lord, dwarf king
duergar|h|7|4|6|10|M|weapon 2d4,weapon 2d4|digs,armed
deep one|h|2|7|9|5|M|claw 1d6,claw 1d6,bite 2d4|many,swim
mind flayer, master mind flayer
deeper one|h|2|15|12|0|L|claw 3d4,claw 3d4,bite 4d6|few,swim
deepest one|h|5|30|15|-5|H|claw 3d6,claw 3d6,bite 5d6|swim
manes, homunculus
dretch|i|11|2|12|2|T|claw 1d4|regenerates
imp, lemure, quasit
rutterkin|i|9|5|12|2|T|claw 1d4 poison|regenerates
tengu
nupperibo|i|2|7|12|0|T|claw 3d4 poison|regenerates
blood imp|i|0|9|12|0|T|claw 3d4 poison,bite 3d4|regenerates
blue jelly, spotted jelly
clear jelly|j|6|6|3|8|M|touch 3d6 acid|hides,mindless
ochre jelly
yellow jelly|j|11|8|5|8|M|engulf 3d6 acid,passive 2d6 stun|mindless
orange jelly|j|9|8|5|8|M|engulf 2d8 acid,passive 2d6 sleep|mindless
rancid jelly|j|0|12|5|8|M|engulf 4d6 acid,passive 3d6 acid|mindless
kobold, large kobold, kobold lord, kobold shaman
swamp kobold|k|2|3|9|10|S|weapon 1d8|armed
rock kobold|k|0|5|9|10|S|weapon 2d6|armed
kobold warrior|k|7|7|9|10|S|weapon 2d8|armed
Kroo the Kobold King|k|5|13|9|10|S|weapon 2d6|once,never,armed
leprechaun
leprechaun wizard|l|12|8|15|6|T|claw 1d2 gold,spell 0d0|teleports
small mimic, large mimic, giant mimic, wood nymph, water nymph, mountain nymph
pixie|n|6|3|15|3|T|claw 1d2 steal|
brownie|n|3|8|15|3|T|claw 0d0 steal,spell 0d0|teleports
quickling|n|4|3|30|10|T|weapon 1d2,claw 0d0 steal|armed
Aphrodite|n|5|10|15|-5|M|claw 0d0 steal,claw 0d0 steal|once,never,teleports
goblin, hobgoblin, orc, hill orc, Mordor orc, Uruk-hai, orc shaman, orc-captain
war orc|o|2|6|7|10|M|weapon 2d8|many,armed
great orc|o|10|9|7|10|M|weapon 2d8|many,armed
Grund the Orc King|o|5|20|7|10|M|weapon 4d8|once,never,armed
snow orc|o|6|9|12|10|M|weapon 2d8|many,armed
demon orc|o|9|12|12|10|M|weapon 3d6|many,armed
rock piercer, iron piercer, glass piercer
lamb|q|15|1|12|10|S|butt 1d2,kick 1d2|tame,few,peaceful
rothe
giant badger|q|3|2|12|6|M|claw 1d2,claw 1d2,bite 1d3|
scramper|q|2|3|9|7|L|claw 1d3,bite 1d3,bite 1d8,sting 1d6 legs|few
sheep|q|15|3|12|8|M|butt 1d4,kick 1d3|tame,few,peaceful
goat|q|15|4|12|6|M|butt 2d4,kick 1d4,kick 1d4|tame,few
squealer|q|5|4|9|7|L|claw 1d3,bite 1d3,bite 1d8,sting 1d6 legs|few
mumak, leocrotta
cow|q|15|7|9|7|M|butt 1d8,kick 2d4|tame,peaceful
mangler|q|9|8|9|7|L|claw 3d3,claw 3d3,bite 3d8|few
wumpus
bull|q|0|10|15|5|M|butt 2d8,kick 2d4|tame
titanothere, baluchitherium
mastodon|q|3|20|12|5|L|butt 4d8,butt 4d8|
Jumbo the Elephant|q|5|30|12|5|L|butt 6d8,butt 6d8|once
juggernaut|q|11|30|9|7|G|butt 8d8|
catoblepas|q|0|6|6|7|L|gaze 2d6 death,bite 1d3|once,never
sewer rat
rabbit|r|15|0|15|7|T|bite 1d3|
black rat|r|0|0|12|7|T|bite 1d3|never
giant rat, rabid rat
rabid rabbit|r|15|3|18|7|T|bite 2d6 poison|
pack rat|r|0|0|12|7|T|bite 1d3,touch 1d1 steal|never
wererat, rock mole, woodchuck
hellrat|r|1|5|15|7|T|bite 3d3 fire|many
the Rat King|r|5|12|15|7|M|weapon 2d4,bite 2d3|once,armed
cave spider, centipede
recluse spider|s|3|3|12|3|T|bite 1d4 poison|few,hides
giant spider
barking spider|s|9|5|15|3|L|bite 1d2,bite 1d2|
scorpion
carrion crawler|s|2|3|12|3|L|touch 1d1 paralysis,touch 1d1 paralysis,touch 1d1 paralysis,touch 1d1 paralysis,touch 1d1 paralysis,touch 1d1 paralysis|
nickelpede|s|6|8|4|3|M|bite 3d4 poison|hides
giant scorpion|s|1|12|15|3|L|claw 5d2,claw 5d2,sting 3d4 poison|
Girtab|s|1|22|15|3|L|claw 5d4,claw 5d4,sting 3d8 poison|once,never
Shelob|s|0|26|15|3|L|bite 8d4,bite 5d4 poison|once,never
phase spider|s|4|8|12|2|L|bite 3d4 poison|teleports
werespider|s|0|11|15|3|L|bite 4d4 were|never,regenerates
lurker above, trapper, white unicorn, gray unicorn, black unicorn, pony, horse, warhorse
Pegasus|u|15|12|24|2|L|kick 2d10,bite 1d6|once,never,fly,peaceful
fog cloud, dust vortex, ice vortex, energy vortex, steam vortex, fire vortex
larva|w|15|1|6|9|M|bite 1d2|few,regenerates
maggot|w|15|2|9|5|S|bite 1d3|few,hides
dung worm|w|0|3|9|5|S|bite 1d4|few
acid worm|w|2|4|9|5|S|spit 2d4 acid,bite 1d4 poison|few
bloodworm|w|3|6|9|4|S|bite 2d4 poison|
tunnel worm|w|1|7|9|5|M|bite 3d4|digs
baby long worm, baby purple worm, long worm, purple worm
rot worm|w|7|1|9|5|S|bite 1d2 disease|never,hides
grid bug
spark bug|x|12|2|12|9|T|bite 1d3 shock|few
arc bug|x|9|4|12|9|T|bite 2d4 shock|few
lightning bug|x|11|6|12|9|T|bite 2d6 shock|few
xan, yellow light, black light
echidna|z|3|2|6|9|T|claw 1d2,claw 1d2|
platypus|z|2|4|8|8|T|claw 1d4,kick 1d4 poison|swim
koala|z|7|7|4|9|S|touch 0d0|tame
wombat|z|3|5|12|5|S|kick 1d6,bite 1d2|tame
Tasmanian devil|z|0|9|12|8|S|claw 3d4,claw 3d4,bite 3d6|
wallaby|z|3|5|16|7|S|kick 2d4,bite 1d4|
wallaroo|z|1|6|20|8|S|kick 2d6,bite 1d6|few
kangaroo|z|7|10|24|6|M|kick 2d8,kick 2d8,bite 1d6|few
couatl, Aleax
movanic deva|A|4|12|18|-5|M|weapon 3d4 fire,weapon 3d4 fire,claw 3d4,spell 2d6|fly,armed
monadic deva|A|14|15|18|-4|M|weapon 3d4,weapon 6d4,spell 3d4|fly,armed
astral deva|A|15|18|18|-6|M|weapon 3d12,weapon 1d4 stun,spell 3d4|fly,armed
Angel, ki-rin, Archon
Planetar|A|6|29|16|-10|L|weapon 4d4,weapon 4d4,gaze 3d6 blind,claw 2d8,spell 4d6|fly,regenerates,armed
Solar|A|3|39|16|-10|L|weapon 5d4,weapon 5d4,gaze 5d6 blind,claw 5d8,spell 5d6|fly,regenerates,armed
bat, giant bat
rhumbat|B|11|3|22|7|M|bite 1d10|few,fly
athol|B|7|2|20|7|M|bite 1d5|many,fly
raven, vampire bat
hellbat|B|1|7|22|7|M|bite 1d12 fire|few,fly
mongbat|B|9|7|22|7|M|bite 1d12|few,fly
mobat|B|0|9|22|7|M|bite 2d8|many,fly
harpy|B|7|9|17|5|M|bite 1d12|few,fly
byakhee|B|3|11|20|1|M|bite 1d6,claw 2d4,claw 2d4,sting 1d3 stun|few,never,fly,regenerates
nightgaunt|B|3|15|20|-2|M|claw 1d6 slow,claw 1d6 slow|few,never,fly,regenerates
plains centaur, forest centaur, mountain centaur, baby gray dragon, baby silver dragon
baby shimmering dragon|D|6|4|9|-4|H|bite 2d6|fly,jewels,gold
baby deep dragon|D|5|4|9|0|H|bite 2d6 poison|fly,jewels,gold
baby red dragon, baby white dragon, baby orange dragon, baby black dragon, baby blue dragon, baby green dragon,
baby yellow dragon, gray dragon, silver dragon
shimmering dragon|D|6|18|9|-8|G|breath 4d6,bite 3d8,claw 1d4,claw 1d4|fly,jewels,gold
deep dragon|D|5|18|9|-4|G|breath 4d10 poison,bite 4d8 drain,claw 3d4,claw 3d4|fly,jewels,gold
red dragon, white dragon, orange dragon, black dragon, blue dragon, green dragon, yellow dragon
wyvern|D|3|18|9|-4|G|sting 4d6 poison,bite 3d8|fly,jewels,gold
hydra|D|10|26|9|-4|G|bite 2d8,bite 2d8,bite 2d8,bite 2d8,bite 2d8,bite 2d8|fly,jewels,gold
stalker, air elemental, fire elemental, earth elemental, water elemental, lichen, brown mold, yellow mold,
green mold, red mold, shrieker, violet fungus
disgusting mold|F|6|5|0|7|S|passive 1d8 poison,passive 2d4 acid|mindless
black mold|F|0|6|0|7|S|passive 0d4 poison,passive 1d8 acid|mindless
gnome
gnome thief|G|0|1|6|10|S|weapon 1d6,touch 0d0 steal|never,armed
gnome lord, gnomish wizard
deep gnome|G|7|5|10|10|S|weapon 2d6|digs,armed
gnome warrior|G|1|5|10|10|S|weapon 2d6|armed
Ruggo the Gnome King|G|5|16|10|10|S|weapon 2d6|once,armed
gnome king
gnoll|G|7|18|12|5|L|weapon 3d6,weapon 3d6|hides,armed
gnoll warrior|G|15|24|15|0|L|weapon 3d6,weapon 3d6|hides,armed
gnoll chieftain|G|5|30|18|-5|L|weapon 3d6,weapon 3d6|hides,armed
gnoll shaman|G|11|18|15|0|L|spell 0d0,spell 0d0|hides
giant, stone giant, hill giant, fire giant, frost giant, ettin, titan, storm giant, minotaur
the Largest Giant|H|5|26|12|0|H|weapon 3d10|once,armed
Father Dagon|H|2|100|15|-10|G|claw 8d10,claw 8d10,bite 6d6|once,never,swim
Mother Hydra|H|2|102|18|-12|G|claw 8d12,claw 8d10,bite 6d8|once,never,swim
jabberwock
vorpal jabberwock|J|5|20|12|-2|L|bite 3d10,bite 3d10,claw 3d10,claw 3d10|fly
Keystone Kop, Kop Sergeant, Kop Lieutenant, Kop Kaptain, lich, demilich, master lich, arch-lich, kobold mummy,
gnome mummy, orc mummy, dwarf mummy, elf mummy, human mummy, ettin mummy, giant mummy
troll mummy|M|3|9|14|3|H|claw 3d4,claw 3d4|undead,mindless
red naga hatchling, black naga hatchling, golden naga hatchling, guardian naga hatchling, red naga, black naga,
golden naga, guardian naga, ogre, ogre lord
ogre mage|O|12|7|12|3|L|weapon 2d6,spell 0d0|never,armed
ogre king
shadow ogre|O|0|10|14|0|L|weapon 3d5,touch 3d5 drain|never,armed
gray ooze, brown pudding
moldy pudding|P|2|8|3|8|M|engulf 4d4 decay|never,mindless
black pudding, green slime
shoggoth|P|0|18|15|-5|L|claw 4d8,touch 0d0 corrode,passive 0d0 corrode,engulf 4d8 acid|hides,regenerates
giant shoggoth|P|0|36|20|-10|L|claw 5d10,claw 5d10,touch 0d0 corrode,touch 0d0 corrode,passive 0d0 corrode,engulf 8d10 acid|hides,teleports,regenerates
quantum mechanic
genetic engineer|Q|2|12|12|3|M|claw 1d4 shift|teleports
Doctor Frankenstein|Q|5|20|12|-10|M|weapon 4d4,claw 1d4 teleport|once,never,teleports,armed
rust monster, disenchanter, garter snake, snake, water moccasin, pit viper, python, cobra
king cobra|S|7|9|15|2|M|bite 3d4 poison,bite 3d4 poison|never,swim,hides
weresnake|S|3|9|12|2|M|bite 3d6 were,bite 2d6 poison|never,swim,regenerates
asphynx|S|0|8|15|3|S|bite 1d6 stone,passive 0d0 stone|swim,hides
troll, ice troll, rock troll
two-headed troll|T|2|10|12|8|L|claw 1d6,claw 1d6,bite 1d10,bite 1d10|regenerates
water troll, Olog-hai
black troll|T|0|17|12|-4|L|weapon 3d6,claw 3d8,bite 3d6|regenerates,armed
umber hulk
water hulk|U|2|11|6|2|L|claw 3d4,claw 3d4,bite 2d5,gaze 0d0 confusion|swim,digs
vampire, vampire lord
fire vampire|V|1|12|24|0|M|claw 2d4 fire,claw 2d4 fire,bite 2d4 drain,touch 2d4,spell 2d12 fire|fly,regenerates
star vampire|V|15|18|18|-5|L|tentacle 2d6,tentacle 2d6 drain,tentacle 2d6,tentacle 2d6 drain,tentacle 2d6,tentacle 2d6 drain|fly,regenerates
vampire mage|V|12|20|14|-4|M|claw 2d8 drain,bite 1d8 drain,spell 2d6|undead,fly,regenerates
Vlad the Impaler, barrow wight
wight|W|7|5|12|5|M|claw 1d4 drain,bite 2d3,claw 0d0 drain|undead
wraith, Nazgul, xorn, monkey, ape, owlbear, yeti, carnivorous ape, sasquatch
zruty|Y|2|9|8|3|L|claw 3d4,claw 3d4,bite 3d6|strong
kobold zombie, gnome zombie, orc zombie, dwarf zombie, elf zombie, human zombie, ghoul
ghoul mage|Z|0|10|12|4|S|claw 1d3 paralysis,claw 1d4,spell 6d6|undead,digs
ettin zombie
ghast|Z|5|4|6|10|S|claw 1d2 paralysis,claw 1d4,bite 1d6|undead,mindless
giant zombie, skeleton
ghoul queen|Z|0|14|12|0|S|claw 1d3 paralysis,claw 1d4,spell 4d6,spell 4d6|never,undead,digs
gug|Z|0|15|18|5|M|claw 2d6,claw 2d6,bite 3d6 paralysis|many,never,undead,digs
straw golem, paper golem
wax golem|'|7|3|12|9|L|claw 1d2,touch 1d4 fire|mindless
plastic golem|'|0|4|12|9|L|claw 1d3,claw 1d3|mindless
rope golem, gold golem, leather golem, wood golem, flesh golem, clay golem, stone golem, glass golem, iron golem
Frankenstein's Monster|'|5|20|8|-5|L|claw 3d8,claw 3d8|once,never,undead,mindless
ruby golem|'|1|24|12|3|L|weapon 4d10,breath 5d6 fire|mindless,armed
diamond golem|'|15|26|12|3|L|weapon 5d10,breath 5d6|mindless,armed
sapphire golem|'|14|28|12|3|L|weapon 6d10,breath 5d8 shock|mindless,armed
steel golem|'|12|30|15|3|L|weapon 6d10,breath 5d8 cold,passive 0d0 disenchant|mindless,armed
crystal golem|'|12|32|15|3|L|weapon 8d12,breath 6d8|mindless,armed
human, human wererat, human werejackal, human werewolf
werepanther|@|0|5|15|10|M|weapon 2d4|regenerates,armed
weretiger|@|11|7|12|10|M|weapon 3d4|regenerates,armed
weresnake|@|3|9|12|10|M|weapon 3d4|never,regenerates,armed
werespider|@|0|9|12|10|M|weapon 3d4|never,regenerates,armed
gibberling|@|7|6|12|10|M|weapon 1d8|many,armed
grimlock|@|0|8|12|5|M|weapon 1d6|many,armed
elf, Woodland-elf, Green-elf, Grey-elf
High-elf|@|15|7|12|10|M|weapon 2d4,spell 2d17|never,armed
elf-lord
drow|@|0|6|12|4|M|weapon 2d4 sleep,weapon 2d4|few,armed
Elvenking, doppelganger
mugger|@|0|2|12|10|M|weapon 1d4|never,armed
nurse
gypsy|@|15|20|12|-2|M|claw 2d12 curse,spell 0d0|teleports,regenerates,peaceful
shopkeeper
black marketeer|@|0|25|24|-8|M|weapon 4d10|never,peaceful,armed
guard, prisoner, Oracle, aligned priest, high priest, soldier, sergeant, lieutenant, captain, watchman,
watch captain, Medusa, Wizard of Yendor, Croesus
shadow| |0|4|9|4|M|touch 1d4 poison,touch 1d4 cold|never,undead,fly,phases
ghost, shade, water demon, horned devil
spined devil|&|2|5|18|1|M|weapon 1d6,claw 1d4|many,fly,armed
bearded devil|&|0|8|15|1|M|weapon 1d10,weapon 1d10|armed
succubus, incubus, erinys, barbed devil, marilith
bar-lgura|&|9|7|15|-3|L|claw 1d6,claw 1d6,bite 2d12|few
chasme|&|6|8|21|-1|M|claw 2d6,claw 2d6,bite 2d4,gaze 1d6 sleep|few,fly
vrock
babau|&|0|9|15|-3|L|claw 1d6,claw 1d6,gaze 1d8 poison,bite 1d8|few
hezrou, bone devil, ice devil, nalfeshnee
nabassu|&|0|9|15|-5|L|claw 2d4,claw 2d4,bite 3d4 drain,spell 0d0|fly
pit fiend, balrog, Juiblex, Yeenoghu, Orcus, Geryon, Dispater, Baalzebub, Asmodeus, Demogorgon
Cthulhu|&|5|106|18|-15|G|spell 4d6,claw 6d8,bite 4d10,hug 6d6,tentacle 2d1 mind,gaze 0d0 confusion|once,never,swim
Death, Pestilence, Famine, djinni, sandestin, jellyfish, piranha, giant eel, shark
giant crab|;|2|7|12|0|H|claw 3d6,claw 3d6|never,water
electric eel, kraken, newt, gecko, iguana, baby crocodile, lizard
gila monster|:|9|6|6|6|T|bite 2d6 poison|
chameleon, crocodile, salamander
rhaumbusun|:|5|2|9|5|T|gaze 1d2 paralysis|
basilisk|:|0|8|9|5|L|bite 4d2 stone,passive 0d0 stone|
komodo dragon|:|2|9|9|5|L|bite 2d6 poison,claw 1d12,claw 1d12|
bad egg|%|15|4|9|7|S|bite 1d8|never,mindless
killer tripe ration|%|3|7|9|7|S|bite 2d8|never,mindless
killer food ration|%|3|9|9|7|S|bite 2d10|never,mindless
pile of killer coins|$|11|6|9|7|S|bite 2d6|never,mindless
large pile of killer coins|$|11|9|12|7|S|bite 3d6|never,mindless
huge pile of killer coins|$|11|11|12|7|S|bite 4d6|never,mindless
long worm tail
Nightmare|u|1|12|24|-2|L|butt 3d12,kick 3d6|once,never
Beholder|e|7|15|9|-4|L|gaze 1d4 death,gaze 3d8,gaze 1d3 stun,gaze 1d3 confusion,gaze 1d4 sleep|once,never,fly,regenerates
Vecna|L|5|49|9|-8|M|touch 9d6 cold,spell 0d0|once,never,undead,regenerates
archeologist, barbarian, caveman, cavewoman
flame mage|@|1|10|12|10|M|weapon 1d6,weapon 1d6,spell 0d0|never,armed
healer
ice mage|@|15|10|12|10|M|weapon 1d6,weapon 1d6,spell 0d0|never,armed
knight, monk
necromancer|@|0|10|12|10|M|weapon 1d6,spell 0d0|never,armed
priest, priestess, ranger, rogue, samurai, tourist
undead slayer|@|0|10|10|10|M|weapon 1d8|never,armed
valkyrie
yeoman|@|15|10|10|10|M|weapon 1d6,weapon 1d6|never,armed
wizard, Lord Carnarvon, Pelias, Shaman Karnov
High Flame Mage|@|5|20|12|0|M|weapon 1d6,weapon 1d6,spell 0d0|once,never,peaceful,armed
Hippocrates
High Ice Mage|@|5|20|12|0|M|weapon 1d6,weapon 1d6,spell 0d0|once,never,peaceful,armed
King Arthur, Grand Master
Dark Lord|@|5|20|12|0|M|weapon 1d6|once,never,peaceful,armed
Arch Priest, Orion, Master of Thieves, Lord Sato, Twoflower
Van Helsing|@|5|20|12|0|M|weapon 2d6,weapon 2d6|once,never,peaceful,armed
Norn, Neferet the Green
Chief Yeoman Warder|@|5|20|12|0|M|weapon 1d6,weapon 1d6|once,never,peaceful,armed
Minion of Huhetotl, Thoth Amon, Chromatic Dragon
Water Mage|@|5|25|10|-10|M|spell 0d0,spell 0d0,weapon 1d6,claw 1d4 steal|once,never,armed
Cyclops
Earth Mage|@|5|25|10|-10|M|weapon 1d6,spell 0d0,spell 0d0,claw 1d4 steal|once,never,armed
Ixoth, Master Kaen
Maugneshaagar|&|0|16|10|-10|L|weapon 8d4,weapon 4d6,spell 0d0,claw 2d6 steal|once,never,fly,armed
Nalzok, Scorpius, Master Assassin, Ashikaga Takauji
Count Dracula|V|5|25|18|-8|M|weapon 2d6,weapon 2d6,bite 2d6 drain|once,never,undead,fly,regenerates,armed
Lord Surtur, Dark One
Colonel Blood|@|5|20|10|5|M|weapon 4d6,weapon 4d6|once,never,armed
student, chieftain, neanderthal
igniter|@|1|5|10|10|M|weapon 1d6,weapon 1d6|never,peaceful,armed
froster|@|15|5|10|10|M|weapon 1d6,weapon 1d6|never,peaceful,armed
attendant, page, abbot
embalmer|@|0|5|12|10|M|weapon 1d6,spell 0d0|never,peaceful,armed
acolyte, hunter, thug, ninja, roshi, guide
exterminator|@|0|8|10|10|M|weapon 1d8|never,peaceful,armed
warrior, apprentice
Yeoman Warder|@|15|5|10|10|M|weapon 1d6,weapon 1d6|never,peaceful,armed
`;
