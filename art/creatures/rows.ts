// How creatures look, one a line: name: shape colours and marks. The shapes are those of look.ts; a mark is a
// word of its own or key=value, and value:second gives its colour or style too ("hat=tall:#1e8038"). What cannot be said
// in a line stands in details.ts.

export const CREATURE_ROWS = `
# b
acid blob: blob #7ac83a height=0.5 bubbles
quivering blob: blob #f0f0f4 height=0.85 width=9.6 face
gelatinous cube: cube #4ac8d8
# c
chickatrice: bird #f0d050 comb=#e04030 lizardTail=#a8b040 eye=ink size=0.68
cockatrice: bird #e8c040 comb=#e02c24 lizardTail=#6a9a3a eye=#ff3020
pyrolisk: bird #c83a24 comb=#ffb030 lizardTail=#ff8a2a beak=#3a2420 eye=#ffe050
# d
jackal: beast dog #b0804c tail=thin size=0.78 bulk=0.9
fox: beast dog #e0622a belly=#f8f0e4 tail=bushy marks=socks:#3a2020 size=0.84
coyote: beast dog #948058 belly=#e0d0a8 tail=bushy marks=patch:#5e5038 size=0.88
werejackal: beast dog #a84a30 tail=thin eyes=#ffe040 mane=#7a3020 size=0.94
little dog: beast dog #f2efe6 ears=floppy tail=curled marks=patch:#9a6236 size=0.74 collar=#c83a30
dingo: beast dog #e8b450 belly=#fff0cc tail=thin size=0.92
dog: beast dog #f2efe6 ears=floppy tail=curled marks=patch:#9a6236 size=0.88 collar=#c83a30
large dog: beast dog #f2efe6 ears=floppy tail=bushy marks=patch:#7a4626 bulk=1.2 collar=#3a6ad0
wolf: beast dog #8a6a50 tail=bushy eyes=#ffd040 mane=#6a4e3a bulk=1.05
werewolf: beast dog #8a5230 tail=bushy eyes=#ffe040 mane=#5c3420 bulk=1.2 spines=#5c3420
winter wolf cub: beast dog #a8dcf4 belly=#ffffff tail=bushy size=0.72 eyes=#2a70d8
warg: beast dog #4e4a58 belly=#6e6878 tail=bushy eyes=#ff3a2a mane=#3a3644 bulk=1.25
winter wolf: beast dog #a8dcf4 belly=#ffffff tail=bushy eyes=#2a70d8 mane=#e8f8ff bulk=1.15
hell hound pup: beast dog #d0401c belly=#ffb050 tail=thin eyes=#ffe860 size=0.74 spines=#ffb030
hell hound: beast dog #a82a18 belly=#f08a2c tail=bushy eyes=#ffe860 mane=#f0701c spines=#ffb030 bulk=1.15
# e
gas spore: eyeball #a0a4ac white=#b4b8be lashes=#8a8e96
floating eye: eyeball #2a70e0
freezing sphere: sphere #58a8e8 #c8f0ff ice
flaming sphere: sphere #e0402a #ffc040 fire
shocking sphere: sphere #3a50c8 #a8c0ff spark
# f
kitten: beast cat #f2efe6 size=0.7 marks=patch:#e0a050 collar=#c83a30
housecat: beast cat #f2efe6 size=0.86 marks=patch:#e0a050 collar=#c83a30
jaguar: beast cat #b07838 marks=spots:#3a2418 eyes=#e8f060
lynx: beast cat #58b8b0 belly=#e8f8f0 tail=stub marks=spots legs=8 eyes=#ffe050
panther: beast cat #38324a eyes=#a8f040
large cat: beast cat #f2efe6 marks=patch:#c87a34 bulk=1.2 collar=#3a6ad0
tiger: beast cat #f09028 belly=#fff4e0 marks=stripes:#2e1c18 bulk=1.15 eyes=#d8f060
# g
gremlin: person #4aa050 #3a7a40 small bare ears=large face=fangs eyes=#ff4030
gargoyle: person #8e8a80 #76726a bare face=fangs eyes=#ffb030 horns=#a8a498 tail=#8e8a80
winged gargoyle: person #b07ac0 #8a5a9a bare face=fangs eyes=#ffe050 horns=#d8b8e0 wings=bat:#8a5a9a tail=#b07ac0
# h
homunculus: person #5ac070 #3a8a50 bare face=fangs eyes=#ffe050 wings=bat:#3a8a50 size=0.74
hobbit: person pale #58a044 small trim=#e8c84a legs=#8a6a40 boots=pale hair=#8a5028 weapon=dagger
dwarf: dwarf #b03a30 #d8602c
bugbear: person #a06c3c #6a4628 broad bare ears=pointed face=snout eyes=#ffd040 weapon=mace:#8e949e
dwarf lord: dwarf #3a60c0 #7a4a28 hat=horned weapon=pick
dwarf king: dwarf #8a3ab0 #e8e4dc hat=crown cape=#c83a40 weapon=hammer
mind flayer: person #b878c8 #4a2c62 robe face=tentacles eyes=#ffffff
master mind flayer: person #d070a8 #8a1c3c robe face=tentacles eyes=#ffe050 horns=#f0c040 cape=#3a1428
# i
manes: person #d05040 #8a2c28 bare face=skull eyes=#ffe050 size=0.72
imp: demon #e03a2c wings=bat:#a02424 size=0.72
lemure: blob #c89a78 height=0.9 width=8.6 face eye=#ff4030
quasit: demon #3a58d0 weapon=dagger size=0.76
tengu: person #3aa8a8 #c03a34 face=beak eyes=#ffffff wings=feather:#2a6a78
# j
blue jelly: blob #3a78e8 height=0.9 width=11 bubbles
spotted jelly: blob #58c84a height=0.9 width=11 spots=#1e6a2c
ochre jelly: blob #c8882c height=0.9 width=11 bubbles
# k
kobold: kobold #b87a54 #6a4630 weapon=spear size=0.9
large kobold: kobold #c8443a #6a4630 armour weapon=spear
kobold lord: kobold #b050c8 #4a3a7a armour cape=#7a2a5a weapon=sword
kobold shaman: kobold #5a8ae0 #3a4a90 robe weapon=staff:#70f0ff
# l
leprechaun: person pale #2ea048 small trim=#2a2020 beard=#e0702c hat=tall:#1e8038
# m
small mimic: mimic #a06a3a size=0.68
large mimic: mimic #c0402c size=0.85
giant mimic: mimic #8a4ac0
# n
wood nymph: person pale #48a858 dress hair=#8a5028:long
water nymph: person #c8e4f4 #3a80e0 dress hair=#3ab8d8:long
mountain nymph: person tan #c88a3c dress hair=#f0d060:long
# o
goblin: person #7aa03c #6a4a34 small ears=large face=tusks eyes=#ffe050 weapon=dagger
hobgoblin: orc #c07c44 #5a4a3c ears=large weapon=mace
orc: orc #6a9a44 #7a4a34
hill orc: orc #d0b83c #7a5a34 weapon=axe
Mordor orc: orc #5a74b0 #38384c hat=helmet:#5c6070
Uruk-hai: orc #4e4a58 #8a2c2c hat=horned:#4a4a54 shield=#e8e4dc
orc shaman: orc #58a878 #3a5ac0 robe horns=#ece0c4 weapon=staff:#70f0ff
orc-captain: orc #7a9a3c #8a3ab0 hat=plume cape=#c83a30 shield=#c8a040
# p
rock piercer: stalactite #9a948c
iron piercer: stalactite #5a88a8
glass piercer: stalactite #b4f0ec
# q
rothe: beast ox #7a4e30 horn=#ece2c8 tail=thin bulk=1.15 legs=5.6 size=0.9
mumak: beast trunk #8c8894 tail=thin tusks bulk=1.5 legs=6.4 marks=saddle:#b83a30
leocrotta: beast ox #f0e8dc tail=thin horn=#c83a4a eyes=#e02c2c bulk=0.9 legs=8.4 marks=stripes:#9a8a78
wumpus: beast bear #38b8c0 tail=stub bulk=1.5 legs=4.6 eyes=#ffe050 marks=spots
titanothere: beast ox #70788a horn=#d8d0bc tail=thin bulk=1.45 legs=5.4
baluchitherium: beast horse #b0a07c tail=thin bulk=1.35 legs=6.4
mastodon: beast trunk #5c3a2c belly=#7a5038 tail=hair mane=#4a2c20 tusks bulk=1.55 legs=6
# r
sewer rat: rat #8a6244 size=0.8
giant rat: rat #b07c4c belly=#e0c09c
rabid rat: rat #a88a50 eye=#ff3a2a bristles=#7a5c30
wererat: rat #4a4450 eye=#ffe040 bristles=#302a38
rock mole: mole #8e9298
woodchuck: beast bear #b0763c belly=#e8c890 tail=bushy legs=2.8 bulk=1.1 size=0.84
# u
pony: beast horse #a8703c mane=#f0dcb0 tail=hair legs=6.6 size=0.84
white unicorn: beast horse #fafafa mane=#f4c8e0 tail=hair horn=#ffd850 legs=8.6
gray unicorn: beast horse #9aa2ae mane=#5a6272 tail=hair horn=#ffd850 legs=8.6
black unicorn: beast horse #3a3446 mane=#c03048 tail=hair horn=#ffd850 legs=8.6 eyes=#ff4030
horse: beast horse #8a5028 mane=#2c1c14 tail=hair legs=8.6 marks=socks:#f0ece0
warhorse: beast horse #6e4a34 mane=#241814 tail=hair legs=8.6 bulk=1.1 marks=saddle:#d83a34
# v
fog cloud: cloud #c4cad4
dust vortex: vortex #b08a58
energy vortex: vortex #3a58e0
ice vortex: vortex #6ad0ec
steam vortex: vortex #dce4ec
fire vortex: vortex #f06a1c
# w
baby long worm: worm #e0a878 size=0.62
baby purple worm: worm #b060d8 size=0.62 teeth
long worm: worm #d89868
purple worm: worm #8a38c0 teeth rings=#d890f0
# y
yellow light: light #ffd030 #fff8c8
black light: light #584a78 #1c1428
# z
zruty: person #8a5a2c #5a381c broad bare ears=pointed face=fangs eyes=#ff3a2a hair=#5a381c:wild
# A
couatl: snake #38b860 pattern=#ffd040 eye=#ff4030
ki-rin: beast horse #f4c83c belly=#fff0b0 mane=#e05a3a tail=hair horn=#ffffff legs=8.4 marks=spots:#c88a1c
Aleax: person #f8e8b0 #f0c83c armour hat=halo wings=feather:#fff4d0 weapon=sword:#fff8e0 shield=#ffffff
Angel: person pale #f4f4fa robe hair=#f0d060 hat=halo wings=feather weapon=sword:#ffe27a
Archon: person #e0a878 #8a3ad0 armour hair=#f4f4f4 hat=halo cape=#e0402c wings=feather:#f0c8ff weapon=spear:#ffe27a
# B
bat: bat #9a6a48 size=0.72
giant bat: bat #c03a30
raven: bird #3a3a4c beak=#8a8a94 eye=#ffe050
vampire bat: bat #3c3248 eye=#ff2020
# C
plains centaur: centaur #50a8a8 tan #f0e0b0 hair=#4a3020 weapon=bow
forest centaur: centaur #7a5030 pale #3aa048 hair=#c85a28 weapon=bow
mountain centaur: centaur #98a0ac brown #3a78c8 hair=#202028 weapon=spear
# D
baby gray dragon: dragon #7c828c baby eye=ink
baby gold dragon: dragon #e0a81c baby eye=ink
baby silver dragon: dragon #a4bce0 wing=#6c84b0 baby eye=ink
baby red dragon: dragon #e03a28 baby eye=ink
baby white dragon: dragon #fafafa baby eye=ink
baby orange dragon: dragon #f08a28 baby eye=ink
baby black dragon: dragon #453c54 baby eye=ink
baby blue dragon: dragon #3a68e0 baby eye=ink
baby green dragon: dragon #3cb044 baby eye=ink
baby yellow dragon: dragon #f0d430 baby eye=ink
baby shimmering dragon: dragon #70e0d8 baby eye=ink
gray dragon: dragon #7c828c
gold dragon: dragon #e0a81c eye=#e03030
silver dragon: dragon #a4bce0 wing=#6c84b0 eye=#e03030
red dragon: dragon #e03a28
white dragon: dragon #fafafa wing=#e8dcc8 eye=#3a70e0
orange dragon: dragon #f08a28
black dragon: dragon #453c54
blue dragon: dragon #3a68e0
green dragon: dragon #3cb044
yellow dragon: dragon #f0d430 eye=#e03030
shimmering dragon: dragon #70e0d8
# E
stalker: person #dfe8ee #c4d4de broad bare face=blank eyes=#70d8ff
air elemental: icon tornado #b8dcec
fire elemental: flames #e03a1c #ff9a2c #ffe060
earth elemental: icon rock-golem #9a6c40
# F
brown mold: mold #9a6638
yellow mold: mold #e8c82c
green mold: mold #4aa83c
red mold: mold #d8382c
shrieker: mushroom #9a58d8 face spots=#d8b0f8
violet fungus: mushroom #d048b8 arms=#c070d0 stem=#e0b8e8
# G
gnome: gnome #9a6a3c #b87a44
gnome lord: gnome #3a60d0 #3a60d0 beard=#9a6a3c weapon=dagger
gnomish wizard: gnome #3aa8c8 #58d0f0 robe beard=#f0f0f0 weapon=staff:#ffe050
gnome king: gnome #b03ac0 #f0c040 beard=#f4f0e8 hat=crown cape=#c83a40 weapon=mace:#f0c040
# H
giant: giant #e0a070 #8a5a34 hair=#6a4028
stone giant: giant #a09c94 #6e6a64 hair=#5c5850
hill giant: giant #d0a83c #5a7a34 hair=#8a4420 beard=#8a4420
fire giant: giant #b8402c #3a2420 hair=#ff9a2c beard=#ff9a2c weapon=sword:#ffb050
frost giant: giant #b8dcf0 #3a68a0 hair=#ffffff beard=#ffffff weapon=axe:#d8f4ff
storm giant: giant #6a78c8 #f0d050 hair=#2c3468 beard=#2c3468 weapon=spear:#ffe85a
ettin: person #7a8ac0 #5c4430 broad bare two-headed face=tusks weapon=club
titan: giant #d868b8 #f4f0e4 robe hair=#f0d060 hat=crown weapon=staff:#70f0ff
minotaur: person #8a5430 #c0402c broad bare face=snout eyes=#ff4030 horns=#ece0c4 hair=#5c3420:wild weapon=axe
Lord Surtur: giant #5a2420 #f08a28 hair=#ff8a20 beard=#ffb030 hat=crown cape=#c82c1c weapon=sword:#ff7a30
Cyclops: giant #c89468 #7a5a3c face=cyclops horns=#ece0c4
# J
jabberwock: dragon #e07a2c wing=#8a3a8a belly=#f8e0a0 eye=#ff2c2c
# K
Keystone Kop: kop
Kop Sergeant: kop trim=#f0c040 beard=#6a4028 weapon=lamp
Kop Lieutenant: kop clothes=#38a0a8 trim=#f0c040 hat=plume:#20707c weapon=whip:#5c3c24
Kop Kaptain: kop clothes=#a83ac0 trim=#f0c040 beard=#e8e4dc cape=#c83a40 hatColour=#702488
# L
lich: lich #7a5a44 weapon=staff:#a0ff70
demilich: lich #b8342c eyes=#ffe050 weapon=staff:#ffb040
master lich: lich #a03ac8 eyes=#70f0ff cape=#3c1858 weapon=staff:#ff70f0
arch-lich: lich #2c2438 eyes=#70ff70 hat=crown cape=#c02c3c weapon=scythe
# M
kobold mummy: bandaged small ears=large eyes=#ff4030 size=0.86
gnome mummy: bandaged small eyes=#ffffff hat=gnome:#c04a38
orc mummy: bandaged skin=#a8b078 clothes=#a8b078 ears=pointed eyes=#ffe050 weapon=scimitar
dwarf mummy: bandaged small beard=#c86a34 hat=helmet
elf mummy: bandaged ears=pointed eyes=#70ff90 hair=#8ad08a:long
human mummy: bandaged skin=#ece4cc clothes=#ece4cc
ettin mummy: person #b8c0d8 broad wraps two-headed face=wraps
giant mummy: bandaged broad skin=#c8b078 clothes=#c8b078 eyes=#50e0ff
# N
red naga hatchling: naga #d83a2c hatchling
black naga hatchling: naga #463c5a hatchling
golden naga hatchling: naga #e8b42c hatchling
guardian naga hatchling: naga #3aa860 hatchling
red naga: naga #d83a2c
black naga: naga #463c5a face=#b8a8b0
golden naga: naga #e8b42c hair=#7a3a1c
guardian naga: naga #3aa860 hood=#f0e8d0
# O
ogre: person #b08a4c #6a4a30 broad bare face=tusks weapon=club
ogre lord: person #d0603c #3a4a7a broad armour face=tusks hat=helmet weapon=mace
ogre king: person #a858b8 #8a2c34 broad armour face=tusks hat=crown cape=#c83a40 weapon=hammer
# P
gray ooze: blob #8e9694 height=0.42 width=12.4 bubbles
brown pudding: blob #94602e height=0.6 width=12
green slime: blob #4ad03c height=0.5 width=12 face eye=#ffffff
black pudding: blob #3c3444 height=0.78 width=12.4 eye=#ff5040 face
# Q
quantum mechanic: person pale #f0f4f8 robe trim=#3aa8d8 hair=#d8d8dc:wild weapon=wand:#58f0ff
genetic engineer: person pale #d8f4d8 robe trim=#2c8a4a hair=#3c8a44 weapon=scalpel
# R
rust monster: beast lizard #b0582c belly=#e0a060 tail=thick legs=5 spines=#d88a4a eyes=#ffe050
disenchanter: beast rodent #3a6ad8 belly=#a0c0ff tail=thin legs=6 bulk=1.2 spines=#9ad0ff eyes=#ffe050
# S
garter snake: snake #6ac84a pattern=#f0e070 size=0.66
snake: snake #a06a38 size=0.84
water moccasin: snake #d8402c pattern=#5a1418 size=0.92
python: snake #c050b8 pattern=#f4d070
pit viper: snake #4068d8 pattern=#a8d0ff eye=#ffe040
cobra: snake #3a70b0 hood pattern=#f0e0a0 eye=#ff4030
# T
troll: troll #a87848 #3c3028
ice troll: troll #c8e8f4 #6aa8d8 eyes=#2a70d8
rock troll: troll #6ab0a0 #8a8478 weapon=club:#8a8478
water troll: troll #3a68c8 #48b890 weapon=trident
Olog-hai: troll #8a4aa8 #241c2c armour clothes=#4a4450 hat=helmet:#5c5866 weapon=mace
# U
umber hulk: person #9a6428 #6c4418 broad armour legs=#7c5020 boots=#4c3418 face=fangs eyes=#ffe050 horns=#4c3418
# V
vampire: person #e8dede #2c2434 face=fangs eyes=#e02828 hair=#1c1620 cape=#b01c2c
vampire lord: person #dcd8ec #3a3a8a armour face=fangs eyes=#e02828 hair=#e4e0ec:long cape=#2a3ab8
Vlad the Impaler: person #e8dede #a01c34 armour face=fangs eyes=#ffe050 hair=#1c1620 beard=#1c1620 hat=crown cape=#4c2468 weapon=spear
# W
barrow wight: person #a8b8c4 #6c7684 armour face=skull eyes=#70e0ff hat=helmet:#8a94a0 weapon=sword
wraith: ghost #48424e #ff3a30
Nazgul: person #1c1824 #3c2c54 robe face=blank eyes=#ff4030 hat=hood:#3c2c54 cape=#281c3c weapon=sword
# Y
monkey: person #d8a878 #8a5a34 small armour trim=#8a5a34 legs=#8a5a34 boots=#d8a878 ears=none hair=#8a5a34 tail=#8a5a34
ape: person #a8784c #6c4428 broad bare face=snout hair=#6c4428
owlbear: person #94683c #b88a54 broad bare ears=pointed face=beak eyes=#ffd040
yeti: person #eef4f8 #c8d8e4 broad bare face=fangs eyes=#3a80e0 hair=#ffffff:wild
carnivorous ape: person #4c4450 #36303c broad bare face=fangs eyes=#ff3a2a
sasquatch: person #a8a29a #86807a broad bare hair=#6c6660:wild beard=#86807a
# Z
kobold zombie: rotten small skin=#c4ae84 ears=large face=snout size=0.86
gnome zombie: rotten small skin=#c4b490 hat=gnome:#a86a4c
orc zombie: rotten skin=#90a47c clothes=#705c4e ears=pointed face=tusks weapon=scimitar:#a87a58
dwarf zombie: rotten small skin=#b4bc98 beard=#8a5a44 hat=helmet:#8a7a6c
elf zombie: rotten clothes=#5c8460 ears=pointed hair=#6c8a5c:long
human zombie: rotten clothes=#7084a8 hair=#4a4438
ettin zombie: person #7088a0 #5a4c40 broad bare two-headed eyes=#f4f4d0
giant zombie: rotten broad bare skin=#88a890 clothes=#5a4c40 hair=#4a4438
ghoul: person #807498 #4c4258 bare face=fangs eyes=#ffffff hair=#2c2434
skeleton: person bone bones face=skull weapon=sword
# '
straw golem: golem #e8c83c face=nose eyes=ink hair=#f4e07a:wild hat=wide:#b88a34
paper golem: golem #f8f6ee eyes=#3a60c0
rope golem: golem #b88a54 wraps eyes=ink
gold golem: golem #f0bc2c eyes=#ffffff hat=crown
leather golem: golem #8a5430 tunic trim=#e0b878
wood golem: golem #a87440 eyes=ink hat=cap:#5a9a3c
flesh golem: golem #d88a80 bare clothes=#4a4a5a eyes=ink hair=#2c2434
clay golem: golem #b8683c face=nose eyes=#ffffff
stone golem: icon rock-golem #a8a49c
glass golem: golem #a8f0f4 eyes=#2a70d8
# @
human: person pale #f0f0f0 hair=#6a4028
@ wererat: person pale #8a6244 tunic eyes=#ffb030 hair=#5a4030 beard=#5a4030
@ werejackal: person tan #b83a30 eyes=#ffb030 hair=#8a3a20:wild
@ werewolf: person tan #d87a2c bare eyes=#ffb030 hair=#4a3828:wild beard=#4a3828
elf: elf #8ab878 #e8d070 weapon=none
Woodland-elf: elf #2c8a3c #8a5028
Green-elf: elf #7ad040 #f0d860
Grey-elf: elf #98a0b0 #3c3840
elf-lord: elf #3a6ae0 #f4ecc0 cape=#2c4aa0 weapon=sword
Elvenking: elf #a84ad0 #f8f4e8 hat=crown cape=#c83a50 weapon=sword
doppelganger: person #d8dce4 #b0b8c8 face=human eyes=#ffffff
shopkeeper: person pale #e8e4d8 trim=#a83a30 legs=#4a3a6a hair=#6a4028 beard=#6a4028 weapon=lamp
guard: soldier clothes=#3a6ad0 shield=#f0c040 hatColour=#c0c8d4
prisoner: person pale #f0ece0 wraps legs=#f0ece0 hair=#8a8478:wild beard=#a8a298
Oracle: person pale #58a8e8 robe eyes=#70e0ff hat=hood:#f4f4fa weapon=staff:#d8f8ff
aligned priest: robed #f4f0e8 trim=#e0b030 hair=#8a6a44 weapon=mace
high priest: robed #f8f8f8 trim=#d83a3a hat=mitre:#f4e8c0 cape=#d8a030 weapon=staff:#f0c040
soldier: soldier
sergeant: soldier clothes=#a83a34 shield=#5a7a4a hatColour=#c86058
nurse: person pale #f8f8fc dress trim=#e05a6a hair=#c86a2c hat=nurse
lieutenant: soldier clothes=#2c8a50 hat=plume:#48b070 weapon=sword
captain: soldier clothes=#3a48b8 hat=plume:#f0c040 cape=#c83a40 weapon=sword
watchman: soldier clothes=#2c7a34 hat=cap:#1e5a28 weapon=lamp
watch captain: soldier clothes=#1e5a28 hat=wide:#184820 cape=#3aa048 weapon=sword
Medusa: person #a8d09a #3aa868 dress eyes=#ffe050
Wizard of Yendor: robed #8a2ad0 eyes=#ff4030 beard=#f8f8f8 hat=wizard:#8a2ad0 cape=#2c1448 weapon=staff:#ff4a4a
Croesus: robed #c83ab0 trim=#f0c040 beard=#6a4028 hat=crown cape=#f0c040
# ghosts
ghost: ghost #dfe6ee
shade: ghost #4a4458 #ff4a3a
# &
water demon: demon #3a78e0 weapon=trident
horned devil: demon #a86434 horns=#fff4d8 weapon=trident
succubus: demon #e88aa8 dress clothes=#a01c3c hair=#3c1c2c:long wings=bat:#7a1c38
incubus: demon #c87090 tunic clothes=#3c2c48 hair=#241824 wings=bat:#4c2c58
amorous demon: demon #c87090 tunic clothes=#3c2c48 hair=#241824 wings=bat:#4c2c58
erinys: demon #d8482c armour clothes=#8a5a34 hair=#e8c050:long wings=feather:#7a3a34 tail=none weapon=whip:#3c2428
barbed devil: demon #e0402c
vrock: demon #b04a38 face=beak hair=#7a5444:mohawk horns=none wings=feather:#7a5444
hezrou: lord #7a9a4a face=tusks horns=none
bone devil: person #d8d4c4 bones face=skull eyes=#ff4030 horns=#f4ecd0 tail=#d8d4c4 weapon=spear
ice devil: demon #c8ecfa clothes=#3a68a0 eyes=#2a60d8 horns=#70b8e8 weapon=spear:#70c8f0
nalfeshnee: lord #d87a5c face=snout wings=feather:#a84a3c
pit fiend: lord #a81c24 wings=bat:#5c1018 weapon=mace:#5c5866
sandestin: person #d8c088 #a88a50 robe face=blank eyes=#70f0ff
balrog: lord #4c2024 eyes=#ffb030 wings=bat:#e0502c weapon=whip:#ff9a2c
Juiblex: blob #5ac83c height=0.98 width=12 face eye=#ff3a30
Yeenoghu: person #b08a50 #6a3a78 broad bare ears=large face=snout eyes=#ff4030 weapon=mace
Orcus: lord #d8a080 face=snout wings=bat:#6a2c48 weapon=staff:bone size=0.94
Geryon: person tan #8a3ac0 armour horns=#ece0c4 wings=bat:#5c2484 tail=#58a048 weapon=hammer
Dispater: person #e8b090 #8a1c4c robe beard=#2c1820 horns=#3c1c24 cape=#3c1838 weapon=staff:#c8d0dc
Baalzebub: lord #788a3c face=blank eyes=#ff3a30 horns=none wings=feather:#c8e8e0
Asmodeus: person #e04038 #3a1468 robe face=human eyes=#ffffff beard=#1c1018 horns=#f0c040 cape=#c82c3c weapon=staff:#b8f0ff
Demogorgon: person #58a8a0 #a83a8a broad bare two-headed face=fangs eyes=#ffe050 tail=#58a8a0 weapon=whip:#a83a8a
Death: person bone #2c2834 robe face=skull hat=hood:#2c2834 weapon=scythe
Pestilence: person #b8d070 #4c7a3c robe face=skull eyes=#e0ff40 hat=hood:#4c7a3c weapon=bow
Famine: person #d8c0a0 #7a4a30 robe face=skull eyes=#ff8a30 hat=hood:#7a4a30 weapon=scythe:#d8a060
mail daemon: demon #e04a38 tunic clothes=#3a60c0 hat=cap:#3a60c0 weapon=book:#ffffff
# ;
jellyfish: jellyfish #4a84f0
piranha: fish #e04a34 belly=#ffc060 teeth tall=1.1
shark: fish #8894a4 belly=#f0f4f8 teeth tall=0.85 eye=#1c1c24
giant eel: eel #38a8a8
electric eel: eel #3c58e8
# :
newt: lizard #f4d428 belly=#f8ec90 eye=ink size=0.74
iguana: reptile #98a060 crest=#4c7a48 size=0.84
baby crocodile: reptile #a87840 jaws size=0.68
chameleon: beast lizard #e080c0 belly=#80e0c0 tail=curled legs=4 marks=stripes:#50b8e0 eyes=#ffffff
crocodile: reptile #6c8a38 jaws
salamander: snake #f05a24 pattern=#ffd040 eye=#ffffff
# heroes
archeologist: person pale #b88a50 legs=#6a5638 hair=#6a4028 hat=wide:#7a4e2c weapon=pick
barbarian: person tan #7a4a2c bare hair=#3c2418:long weapon=axe
caveman: person tan #d8a040 bare hair=#3c2c20:wild beard=#3c2c20 weapon=club
cavewoman: person tan #d8a040 dress hair=#8a4420:wild weapon=club
healer: person pale #f4f8f8 robe trim=#e04a4a hair=#c8a050 weapon=staff:#58e080
knight: person pale #b8c0d0 armour legs=#98a2b4 boots=#7a8494 hat=plume weapon=sword shield=#3a60d0
monk: person pale #e08a2c robe trim=#a83a20 hairStyle=bald
priest: robed #f0f0f8 trim=#3a60d0 hair=#6a4028 weapon=mace shield=#e8e4f0
priestess: person pale #f0f0f8 dress trim=#3a60d0 hair=#e0b850:long weapon=mace
ranger: person pale #3a7a3c hat=hood:#2c5c30 cape=#2c5c30 weapon=bow
rogue: person pale #4a4458 face=mask hat=hood:#38324a cape=#38324a weapon=dagger
samurai: person pale #c0342c armour legs=#38384a hat=kabuto:#38384a weapon=katana
tourist: person #f4b8a0 #f0a030 trim=#e04a7a legs=#58a8e0 boots=#f4f4f4 hat=wide:#f4ecd0
valkyrie: person pale #6a8ac8 armour hair=#f0d050:long hat=horned weapon=sword shield=#c83a40
wizard: robed #3a58d0 beard=#e0dcd4 hat=wizard:#3a58d0 weapon=staff:#70f0ff
# quest leaders
Lord Carnarvon: person pale #8a6a40 beard=#8a6a44 hat=tall:#3c2c28 weapon=pick
Pelias: person tan #a8342c armour beard=#d8d4cc hat=crown cape=#6a3a28 weapon=axe
Shaman Karnov: person tan #a8602c robe beard=#e8e4dc horns=#ece0c4 weapon=staff:#70f070
Hippocrates: robed #e8f4f0 trim=#3aa878 beard=#f4f4f4 cape=#3aa878 weapon=staff:#58e080 hairStyle=bald
King Arthur: person pale #c8d0dc armour beard=#b8742c hat=crown cape=#3a50c8 weapon=sword:#e8f8ff shield=#d83a3a
Grand Master: robed #f4f4f4 skin=tan trim=#1c1820 beard=#f8f8f8 weapon=staff:#d8a050
Arch Priest: robed #d83a40 trim=#f0c040 beard=#e8e4dc hat=mitre:#f8f4ec weapon=staff:#f0c040
Orion: person pale #2c4a90 beard=#a86a34 hat=hood:#2c4a90 cape=#1c2c68 weapon=bow:#e8f0ff
Master of Thieves: person pale #8a2c48 face=mask hat=wide:#3c2030 cape=#3c2030 weapon=dagger
Lord Sato: person pale #3a50b8 armour hat=kabuto:#d8a030 cape=#f0f0f0 weapon=katana
Twoflower: person pale #e05a9a trim=#3aa8d8 legs=#f4f0e0 eyes=#ffffff hat=wide:#f0d060
Norn: person pale #8a9ad8 dress hair=#e8e8f4:long hat=headband:#f0c040 weapon=staff:#f0f0ff
Neferet the Green: person tan #2ca048 robe hair=#1c1820:long hat=wizard:#2ca048 weapon=staff:#b0ff70
# nemeses
Chromatic Dragon: dragon #e0402c wing=#3a80e0 belly=#f8e070 eye=#ffffff
Minion of Huhetotl: lord #8a3828 hair=#40b8a0:mohawk wings=bat:#40807a weapon=scimitar
Thoth Amon: person brown #5c2c88 robe eyes=#ffe050 hat=turban:#2c1c3c weapon=staff:#50e070
Ixoth: dragon #a81c2c wing=#e0702c belly=#f0a050 eye=#ffffff
Master Kaen: person tan #a82c20 robe trim=#1c1820 eyes=#ff4030 beard=#1c1820 weapon=staff:#ff5a30 hairStyle=bald
Nalzok: demon #5c2c78 wings=bat:#8a3aa0 weapon=mace
Master Assassin: person pale #1e1a28 face=mask eyes=#ff4030 hat=hood:#1e1a28 cape=#a81c2c weapon=dagger:#70ff80
Ashikaga Takauji: person pale #2c2834 armour beard=#1c1820 hat=kabuto:#a82c2c weapon=katana:#ff8a70
Dark One: robed #221c30 skin=#8a8498 eyes=#ff3a90 hat=hood:#221c30 cape=#54248a weapon=staff:#d050ff
# quest guardians
student: person pale #c89a5c legs=#5c4a34 hair=#8a5028 weapon=book:#a83a30
chieftain: person tan #8a3a24 bare hair=#1c1820 hat=headband:#e04a30 weapon=spear
neanderthal: person brown #a8804c bare face=nose hair=#2c2018:wild weapon=spear
attendant: person pale #a8e0d0 robe trim=#e04a4a hair=#6a4028
page: person pale #d83a40 legs=#f0f0f0 hair=#e8b850 hat=cap:#3a60d0 shield=#c8d0dc
abbot: robed #8a5a34 trim=#f0e8d0 beard=#c8b8a0 hairStyle=bald
acolyte: robed #d8d8ec trim=#8a3ac0 hair=#c88a44 weapon=lamp
hunter: person pale #6a8a3c hair=#a85a2c hat=cap:#4c6a2c weapon=bow
thug: person pale #6c4c58 face=mask hat=cap:#3c3038 weapon=club
ninja: person pale #2c2c3c face=mask hair=#1c1a24 hat=headband:#d83030 weapon=katana
roshi: robed #e8e0c8 trim=#3c3c4c hair=#e8e8e8:bun beard=#f4f4f4
guide: person tan #48a8c0 legs=#c8a070 hat=wide:#d8b070 weapon=lamp
warrior: person pale #a88a5c armour hair=#d8a030:long hat=helmet weapon=spear shield=#3a8ad0
apprentice: robed #6a9ae8 hair=#a85a2c weapon=wand:#ffe050
`;
