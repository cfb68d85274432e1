// The creatures that only the third build knows, in the notation of creature-rows.ts.

export const SLASHEM_CREATURE_ROWS = `
# b
jiggling blob: blob #f0d840 height=0.85 width=9.6 face
static blob: blob #4a78f0 height=0.7 width=10 face eye=#ffffff
burbling blob: blob #b050d0 height=0.7 bubbles
lava blob: blob #e0501c height=0.6 spots=#ffd040
# c
parrot: bird #38b050 tail=#e03a34 beak=#f4e4c0 comb=#f0c030
cockatoo: bird #fafafa tail=#f4f4f4 beak=#5c5c68 comb=#f8dc3c eye=ink
basilisk: beast lizard #4c9a3c belly=#d0e088 tail=thick legs=4.6 spines=#e03a34 eyes=#ff4030
# d
large jackal: beast dog #a06c38 tail=thin bulk=1.05 marks=patch:#6e4420
rabid dog: beast dog #6c6258 tail=thin ears=pointed eyes=#ff3a2a size=0.9 spines=#4c443c
shadow wolf: beast dog #342c48 tail=bushy eyes=#c070ff mane=#241e34
mist wolf: beast dog #c8d0dc tail=bushy eyes=#5a7ab0 mane=#e4eaf2
death dog: beast dog #2c2628 tail=thin eyes=#ff3a2a bulk=1.15 marks=stripes:#7a1c20
# e
bloodshot eye: eyeball #c82c34 white=#f4c8c0
blinking eye: eyeball #e8c030
disenchanter eye: eyeball #3a60e8 white=#b8d0ff lashes=#5a80e0
glowing eye: light #c8e858 #f8ffd0
gauth: eyeball #e08a2c white=#b07848
beholder: eyeball #48a8e0 white=#a85a7a
# f
kamadan: beast cat #d8a850 marks=spots:#6a4420 eyes=#e8f060
caterwaul: beast cat #4c4460 tail=bushy eyes=#70f0ff size=0.92
sabre-toothed cat: beast cat #c89058 belly=#f4e4c8 tail=stub bulk=1.3 eyes=#ffe050 tusks
# g
gnoll: gnoll
gnoll warrior: gnoll clothes=#a8603c weapon=axe shield=#8a3a2c
gnoll chieftain: gnoll clothes=#3a58b8 hat=helmet:#d0a040 cape=#3a58b8 weapon=sword
gnoll shaman: gnoll robe clothes=#58a0d8 weapon=staff:#70f0ff
statue gargoyle: person #c0bcb4 #a8a49c bare face=fangs eyes=#70e0ff horns=#d8d4cc wings=bat:#a09c94
gibberling: person #7a5c80 #5a4060 small bare face=fangs eyes=#ffe050 hair=#4c3454:wild
grimlock: person #8c949c #5c5048 bare face=nose eyes=#e8e8e8 hair=#3c3c44:wild weapon=axe:#7c7670
# h
dwarf thief: dwarf #3c5a48 #a8602c tunic hat=hood:#3c5a48 weapon=dagger
duergar: dwarf #4c4854 #e8e4ec skin=#8a8494 weapon=hammer hatColour=#5c5866
gully dwarf: dwarf #8a7450 #7a5c3c tunic hair=#7a5c3c:wild hat=none weapon=club
deep one: person #58a890 #3c7a70 bare face=snout eyes=#f4f4d0 weapon=spear
deeper one: person #3c88a8 #2c5c78 armour face=fangs eyes=#ffe050 weapon=trident
deepest one: person #38786c #285048 broad bare face=tentacles eyes=#ffe050 weapon=trident
nightgaunt: person #2c2a38 #242230 bare face=blank eyes=#2c2a38 horns=#4a4658 wings=bat:#383448 tail=#2c2a38
# i
brownie: person tan #9a6a3c small hat=gnome:#7a4e28 size=0.82
fire mephit: demon #f0601c wings=bat:#ffb030 size=0.78
ice mephit: demon #b8ecfc wings=bat:#68b8e8 size=0.78
smoke mephit: demon #86808c wings=bat:#5c5864 size=0.78
mud mephit: demon #8a643c wings=bat:#5c4024 size=0.78
spined imp: demon #d8843c wings=bat:#a85a24 size=0.78
legion imp: demon #4858c8 wings=bat:#343c88 weapon=trident size=0.8
# j
yellow jelly: blob #f0d030 height=0.9 width=11 bubbles
orange jelly: blob #f08028 height=0.9 width=11 spots=#ffd080
rancid jelly: blob #98a838 height=0.75 width=12 spots=#5c6a1c
giant jelly: blob #d84ac0 height=1.1 width=12.4 bubbles
# k
swamp kobold: kobold #5c8a48 #4a5a34 weapon=spear
rock kobold: kobold #98948c #5c5850 weapon=club
kobold warrior: kobold #c07844 #8a3a2c armour weapon=sword shield=#a8844c
kobold war chief: kobold #a83a8a #5c1c48 armour hat=horned weapon=axe
# l
clurichaun: person pale #a8642c small beard=#c84a24 hat=tall:#7a4420 weapon=lamp
far darrig: person pale #d83030 small beard=#f0ece4 hat=tall:#b02020
# m
treasure mimic: mimic #d8a830
# n
river nymph: person #d0e4e8 #58a8e0 dress hair=#3c6ab0:long hat=headband:#e8f4ff
ice nymph: person #e8f4fc #f4faff dress hair=#a8e0f8:long hat=crown:#b8ecff
pixie: person pale #78d848 dress hair=#f070b0 wings=feather:#d8f8e0 weapon=wand:#ffe050 size=0.8
# o
hill orc chief: orc #d0b83c #3a4a9a hat=horned cape=#8a2c24 weapon=axe
grund orc: orc #c0803c #5c4030 weapon=mace
half-orc raider: orc #b0946c #6c5040 hair=#2c2420 cape=#5c3c2c weapon=sword
great orc: person #88688a #4c3450 broad armour ears=pointed face=tusks eyes=#ffd040 weapon=axe
black orc: orc #3c3a44 #5c2020 hat=helmet:#2c2a34 weapon=axe shield=#4c1c1c
# p
crystal piercer: stalactite #f0b0f8
silver piercer: stalactite #98a6c4
# q
lamb: beast ox #fbf8f0 tail=stub bulk=1.05 legs=4.6 size=0.7
sheep: beast ox #f0ece0 belly=#ffffff horn=#c8b490 tail=stub bulk=1.35 legs=4.6 marks=spots:#ffffff
musk ox: beast ox #5c4430 belly=#3c2c1e horn=#e8dcc0 tail=hair mane=#48341f bulk=1.5 legs=4
wild boar: beast rodent #5a4a48 tail=curled tusks spines=#3a2c2c bulk=1.25 legs=4.6
catoblepas: beast horse #a85a3c horn=#e8dcc0 tail=thin bulk=1.3 legs=5 eyes=#ff4030
woolly rhino: beast rodent #8a6644 belly=#6a4c30 horn=#e8dcc0 tail=stub bulk=1.5 legs=4.6
# r
rabid rat: beast rodent #a88a50 tail=thin legs=4 eyes=#ff3a2a spines=#7a5c30
hamster: beast bear #f0b858 belly=#fff4e0 tail=stub legs=2.4 bulk=1.15 size=0.72
black rat: beast rodent #383440 tail=thin legs=4 eyes=#ffb030
pack rat: beast rodent #c87844 tail=thin legs=4 marks=saddle:#3c8a50
were-mole: beast rodent #40384a tail=stub legs=4.4 bulk=1.3 eyes=#ffe040 mane=#302a38
giant mole: beast rodent #6c6470 belly=#e8b0a8 tail=stub legs=2.4 bulk=1.45
# s
barking spider: icon hanging-spider #d88030
# u
nightmare: beast horse #2c2630 mane=#f06a1c tail=hair legs=8.6 eyes=#ff4030 marks=socks:#f06a1c
pegasus: beast horse #fbfbff mane=#d0d8f0 tail=hair legs=8.6
red horse: beast horse #c8402c mane=#5c1410 tail=hair legs=8.6
# v
lightning vortex: vortex #e8cc30
spectral vortex: vortex #9058c8
ooze vortex: vortex #68b83c
# w
sand worm: worm #e8cc78 teeth rings=#b08a40
fire worm: worm #e0482c rings=#ffb030
lava worm: worm #7a2c20 rings=#ff8a2c teeth
acid worm: worm #78b838 rings=#d8f070
bloodworm: worm #a81c2c size=0.72 teeth
# y
green light: light #48d858 #e0ffe0
will-o-wisp: light #58c8f0 #f0fcff
# z
bigger zruty: person #c87434 #8a4a1c broad bare ears=large face=fangs eyes=#ff3a2a hair=#8a4a1c:wild horns=#ece0c4
# A
lamassu: beast ox #e8c050 horn=#ffffff mane=#8a5a2c tail=thin bulk=1.2 legs=6
movanic deva: person pale #a8d8e8 robe hair=#f8f4e0 wings=feather:#e0f4f8 weapon=mace
planetar: person #68c8b0 #f0f4f8 armour hat=halo wings=feather:#f8f8f8 weapon=sword hairStyle=bald
solar: person #f0c060 #ffffff armour hair=#ffe890 hat=halo wings=feather:#ffe8a0 weapon=bow:#ffd850
# B
vampire raven: bird #5a2c60 beak=#d8c8d8 eye=#ff2020
crow: bird #2c3048 beak=#5c6070 eye=#ffffff size=0.84
eagle: bird #8a5a30 beak=#f8c030 tail=#5c3a1c eye=#ffe050
phoenix: bird #f07a1c beak=#ffe060 tail=#ffd030 comb=#ff4020 eye=#ffffff
fire bat: bat #f0701c eye=#ffffff
# C
ice centaur: centaur #c8e8f4 #e0f0f8 #68a8d8 hair=#ffffff weapon=spear:#a8ecff
dark centaur: centaur #3c3648 #7a6a80 #5c1c34 hair=#1c1824 weapon=bow:#7a5c98
# D
baby deep dragon: dragon #8a3ac0 baby eye=ink
deep dragon: dragon #8a3ac0 wing=#5c1c88
wyvern: icon wyvern #a86838
hydra: icon hydra #58a83c
# E
ice elemental: icon ice-golem #b8ecfc
mud elemental: blob #86603a height=1.1 width=12 face eye=#ffe0a0
steam elemental: cloud #f4f8fc
# F
gray fungus: mushroom #98949c spots=#c8c4cc
black mold: mold #3c3448
white mold: mold #eceae4
memory moss: mold #3a64d0
# G
gnome warrior: gnome #b0582c #e0782c armour weapon=sword shield=#a8844c
deep gnome: gnome #5c5a66 #7c7a88 skin=#a89c94 weapon=pick
gnome thief: gnome #5c2c34 #8a2c34 face=mask weapon=dagger
gnome miner: gnome #48889a #d8b040 beard=#8a5a34 hat=helmet:#d8b040 weapon=pick
# H
frost ogre giant: giant #90c8e8 #4a5a8a face=tusks weapon=axe:#d8f4ff
cyclops guard: giant #c89468 #8a3a30 armour face=cyclops weapon=spear
cloud giant: giant #d0dcf0 #f4f8ff hair=#a8b8d8 beard=#ffffff weapon=hammer
fomorian: giant #88a058 #5c4a34 face=nose hair=#3c4a24 horns=#d8ccb0
mountain giant: giant #a87c5c #6a6a6a hair=#8a8a8a beard=#8a8a8a weapon=hammer:#98948c
# J
vorpal jabberwock: dragon #c83a90 wing=#4c2c88 belly=#f8d0a0 eye=#70ff70
# K
Kop Inspector: kop robe clothes=#8a7a5c hat=wide:#6a5a40 weapon=lamp
# L
lesser lich: lich #8a929c eyes=#70b0ff weapon=dagger
ancient lich: lich #2c5cc8 eyes=#ffffff hat=crown weapon=staff:#a0e8ff
# M
troll mummy: bandaged broad eyes=#ff7030 hair=#6a8a5c:wild
drow mummy: bandaged skin=#8c849c clothes=#8c849c ears=pointed eyes=#ff4060 hair=#f0ecf8:long
ogre mummy: bandaged broad skin=#d8a878 clothes=#d8a878 eyes=#ffe050 weapon=club
# N
spirit naga hatchling: naga #b868d8 hatchling
water naga hatchling: naga #3a80e0 hatchling
spirit naga: naga #b868d8 hair=#f4e8ff face=#e8d0d8
water naga: naga #3a80e0 hair=#1c3c78 hood=#90d8f0
# O
ogre mage: person #4c78c8 #c8a83c broad robe face=tusks horns=#ece0c4 weapon=staff:#ff70d0
shadow ogre: person #3c3848 #28242f broad bare face=tusks eyes=#c070ff weapon=club:#5c5468
ogre emperor: person #d860a8 #f0b830 broad armour face=tusks hat=crown cape=#5c2ca0 weapon=sword
# P
moldy pudding: blob #7a8c4c height=0.6 width=12 spots=#c8d890
shoggoth: blob #3c6450 height=0.9 width=12.4
giant shoggoth: blob #6a4a8c height=1.12 width=13
blood pudding: blob #a81424 height=0.7 width=12 bubbles
# Q
doctor of folly: person pale #c048d0 robe trim=#ffe050 hair=#f09030:wild weapon=wand:#70ff70
# R
leather eater: beast rodent #d8884c belly=#f4d0a0 tail=thick legs=4.6 bulk=1.2 eyes=#ffe050
# S
king cobra: snake #58a050 hood pattern=#f4e070 eye=#ff4030
asphynx: snake #e8a040 hood pattern=#3a58b0 eye=#ffffff size=0.9
copperhead: snake #d8743c pattern=#8a3a1c size=0.9
giant anaconda: snake #5c7a34 pattern=#2c3c18 eye=#ffe050
# T
mountain troll: troll #a8785c #5c5044 horns=#d8ccb0 weapon=axe
black troll: troll #3c3a46 #8a2c2c armour clothes=#2c2a34 weapon=axe
two-headed troll: person #78a04c #5c4430 broad bare two-headed face=nose eyes=#ff5a30 weapon=club
# U
silver hulk: person #d8e4f0 #a8b8cc broad armour legs=#b8c8d8 boots=#8a9ab0 face=fangs eyes=#3a80e0 horns=#8a9ab0
# V
vampire mage: person #e8dede #3a58c8 robe face=fangs eyes=#e02828 hair=#1c1620 cape=#1c2c68 weapon=staff:#70d0ff
fire vampire: person #f0a078 #e0501c face=fangs eyes=#ffffff hair=#ffb030:wild cape=#f08a24
star vampire: person #e0c0e8 #a03ab8 face=fangs eyes=#ffe050 hair=#f4f0ff hat=headband:#ffe050 cape=#d868e0
# W
banshee: ghost #b8f0e0 #2c8a78
shadow: ghost #38286c #ff78ff
spectre: ghost #98a8c0 #ff5040
# Y
gorilla: icon gorilla #5c5468
bonobo: person #c89070 #3c3038 small armour trim=#3c3038 legs=#3c3038 boots=#c89070 hair=#3c3038 tail=none
abominable yeti: person #c0e4f4 #88c0e0 broad bare face=fangs eyes=#e03030 hair=#e8f8ff:wild horns=#f4f8ff
swamp ape: person #6c8a4c #48602c broad bare face=snout hair=#48602c:wild
# Z
ghast: person #b8b0a0 #5c5048 bare face=fangs eyes=#ff4030 hair=#8a8478:wild
troll zombie: rotten broad bare skin=#a8a860 clothes=#5a4c40 face=nose hair=#8a4a2c:wild weapon=club
gnoll zombie: rotten skin=#a08c64 ears=large face=snout
drow zombie: rotten skin=#6c6478 clothes=#48344c ears=pointed hair=#c8c4d0:long
# '
wax golem: golem #f4e8c0 eyes=#ff9a2c
plastic golem: golem #58d0e8 trim=#f05a9a legs=#f05a9a boots=#f0d040 eyes=#ffffff
silver golem: golem #a8b8dc eyes=#3a60d8 hat=helmet:#d8e4f8 shield=#d8e4f8
ruby golem: golem #d82040 eyes=#ffffff
diamond golem: golem #b8e8fc eyes=#d858e0 horns=#ffffff
steel golem: golem #7890b8 eyes=#ff4a30 hat=helmet:#98acd0
# @
@ were-spider: person pale #5c3c70 eyes=#ffb030 hair=#2c2034:wild
drow: elf #48344c #f4f4fa skin=#5c5468 weapon=sword
drow lord: elf #2c3c88 #f4f4fa armour skin=#5c5468 cape=#5c1c68 weapon=sword
hedge wizard: robed #5c8ad8 beard=#8a5a34 hat=wizard:#48709a weapon=wand:#ffe050
grave robber: person pale #6a5844 beard=#5a4030 hat=cap:#4a3c30 weapon=pick
gypsy: person tan #d84a9a dress trim=#f0c040 hair=#1c1820:long hat=headband:#f0c040
bandit: person pale #a8703c face=mask hat=wide:#5c3c24 weapon=dagger
pirate: person tan #f4f0e4 trim=#d83030 legs=#3a4a8a hair=#2c2020 beard=#2c2020 hat=headband:#d83030 weapon=scimitar
black marketeer: person pale #2c2834 robe trim=#f0c040 beard=#2c2020 hat=tall:#2c2834 weapon=sword
# ghosts
poltergeist: ghost #fafaff #3a60d8 size=0.8
lost soul: icon floating-ghost #b8c8e8
# &
legion devil: demon #b83028 armour clothes=#6a5c50 weapon=spear shield=#6a5c50
spined devil: demon #e08a3c
bearded devil: demon #6a8a4c beard=#3c4c24 weapon=trident
babau: demon #3c3440 face=skull eyes=#ff4030 horns=#8a8494
lava demon: lord #5c2420 clothes=#f06a1c eyes=#ffb030 weapon=hammer:#ff8a2c
night hag: person #8a78b0 #3c2c50 dress face=nose eyes=#ff4030 hair=#1c1828:wild horns=#d8d0c0
shadow fiend: demon #2c2834 clothes=#1c1824 eyes=#c070ff wings=bat:#443c54
# ;
mariner eel: eel #68a050
giant crab: icon sad-crab #e8703c
giant squid: icon squid #c84848
octopus: icon octopus #e070b0
sea serpent: icon sea-serpent #38b0b0
# :
rhumbat: beast lizard #a85ac0 belly=#e8c0f0 tail=curled legs=4 spines=#6a2c80
giant newt: beast lizard #f0d030 belly=#f08a30 tail=thick legs=3 bulk=0.95 marks=spots:#8a6a10
monitor lizard: beast lizard #8a929a belly=#d0d4c8 tail=thick legs=3.4 bulk=1 marks=stripes:#4c545c
fire lizard: beast lizard #e0442c belly=#ffc060 tail=thick legs=3.4 bulk=1 spines=#ffa030 eyes=#ffffff
undead slayer: person pale #5c2c34 hair=#5a4030 hat=wide:#3c2428 cape=#3c2428 weapon=dagger:#b8844c
`;
