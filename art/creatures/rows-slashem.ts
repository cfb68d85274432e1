// The creatures that only the third build knows, in the notation of rows.ts.

export const SLASHEM_CREATURE_ROWS = `
# b
jiggling blob: blob #d85cc8 height=0.85 width=9.6 face
lava blob: blob #d8341c height=0.6 spots=#ffc040
static blob: blob #4a78f0 height=0.7 width=10 face eye=#ffffff
burbling blob: blob #48405c height=0.7 bubbles
# c
chicken: bird #c8854a comb=#e03a2c tail=#7a4628 eye=ink size=0.84
cockatoo: bird #fafafa tail=#f4f4f4 beak=#5c5c68 comb=#f8dc3c eye=ink
parrot: bird #38b050 tail=#e03a34 beak=#f4e4c0 comb=#f0c030
# d
pit bull: beast dog #f4f0ea ears=pointed tail=stub bulk=1.35 legs=5.6 marks=patch:#4c4040 collar=#2c2628
dingo puppy: beast dog #f0c068 belly=#fff0cc tail=thin size=0.74
large dingo: beast dog #d8a040 belly=#fff0cc tail=bushy bulk=1.2 marks=socks:#fff0cc
death dog: beast dog #3c3444 tail=thin bulk=1.15 eyes=#ff4030 heads=2
rabid wolf: beast dog #8a5c38 tail=thin eyes=#ff3a2a mane=#5c3a24 spines=#5c3a24
wolverine: beast bear #6c625c belly=#4c4440 tail=bushy legs=4 bulk=1.25 marks=saddle:#d8c8a8 eyes=#ffd040
shadow wolf: beast dog #342c48 tail=bushy eyes=#c070ff mane=#241e34
mist wolf: beast dog #b8d8c4 tail=bushy eyes=#3a8a5a mane=#e4f4ea
Cerberus: beast dog #a82c20 belly=#e0602c tail=thin bulk=1.2 eyes=#ffe050 heads=3 spines=#ffb030
# e
bloodshot eye: eyeball #c82c34 white=#f4c8c0
blinking eye: eyeball #38b8c0
glowing eye: light #e8d040 #fff8d0
Beholder: eyeball #a8742c white=#8c8698
# f
werepanther: beast cat #3c3450 tail=thin eyes=#ffe040 mane=#2c2440 bulk=1.1
weretiger: beast cat #e88a24 belly=#fff4e0 marks=stripes:#2e1c18 bulk=1.2 eyes=#ff4030 mane=#c8641c
kamadan: beast cat #e09040 marks=spots:#6a4420 eyes=#e8f060
caterwaul: beast cat #a09cac tail=bushy eyes=#70f0ff size=0.92 marks=stripes:#6c6878
sabre-toothed cat: beast cat #d8b058 belly=#f4e4c8 tail=stub bulk=1.3 eyes=#ffe050 tusks
hellcat: beast cat #b02418 belly=#f08a2c tail=thin bulk=1.15 eyes=#ffe860 spines=#ffb030
# g
statue gargoyle: person #c0bcb4 #a8a49c bare face=fangs eyes=#70e0ff horns=#d8d4cc wings=bat:#a09c94
# h
dwarf thief: dwarf #38303c #a8602c tunic hat=hood:#38303c weapon=dagger
duergar: dwarf #6c6874 #e8e4ec skin=#8a8494 weapon=hammer hatColour=#8a8698
deep one: person #58a868 #3c7a50 bare face=snout eyes=#f4f4d0 weapon=spear
deeper one: person #3c9878 #2c6858 armour face=fangs eyes=#ffe050 weapon=trident
deepest one: person #70589c #48346c broad bare face=tentacles eyes=#ffe050 weapon=trident
# i
dretch: person #d8c050 #a08830 small bare face=tusks eyes=#c02c1c ears=large size=0.8
rutterkin: demon #e8803c horns=#3c2420 weapon=scimitar size=0.8
nupperibo: blob #98b070 height=1 width=8.4
blood imp: demon #5a1c2c wings=bat:#8a1c24 eyes=#ff3a2a size=0.76
# j
clear jelly: blob #b8ecf0 height=0.9 width=11 bubbles
yellow jelly: blob #f0d030 height=0.9 width=11 bubbles
orange jelly: blob #f08028 height=0.9 width=11 spots=#ffd080
rancid jelly: blob #5c6038 height=0.75 width=12 spots=#a8b058
# k
swamp kobold: kobold #5c8a48 #4a5a34 weapon=spear
rock kobold: kobold #5c5860 #3c3844 weapon=club
kobold warrior: kobold #a8a094 #8a3a2c armour weapon=sword shield=#a8844c
Kroo the Kobold King: kobold #b858a8 #5c1c48 armour hat=crown cape=#f0b830 weapon=axe
# l
leprechaun wizard: robed #3a68d8 small beard=#e0702c hat=wizard:#3a68d8 weapon=wand:#70f0ff
# n
pixie: person pale #48c0c8 dress hair=#f070b0 wings=feather:#d8f8f4 weapon=wand:#ffe050 size=0.8
brownie: person tan #9a6a3c small hat=gnome:#7a4e28 size=0.82
quickling: person #a8c0f0 #3a58c8 small ears=pointed hair=#f0f4ff:wild weapon=dagger size=0.82
Aphrodite: person pale #f8f0f4 dress trim=#e878a8 hair=#f0c850:long hat=headband:#e878a8
# o
war orc: orc #4c8a3c #3a4a34 hat=horned weapon=axe shield=#7a8a4c
great orc: person #78c040 #4c5a30 broad armour ears=pointed face=tusks eyes=#ffd040 weapon=axe
Grund the Orc King: orc #9a5ca8 #7a2c54 hat=crown cape=#c83a40 weapon=mace
snow orc: orc #a8d8e0 #f0f4f8 hair=#ffffff:wild cape=#d8e4ec weapon=spear
demon orc: orc #e0682c #4c2420 horns=#3c2420 weapon=scimitar:#ffb040
# q
lamb: beast ox #f0e4d4 tail=stub bulk=1 legs=4.8 marks=wool:#fffdf6 size=0.68
giant badger: beast bear #5c5450 belly=#f4f0e8 tail=stub legs=3.4 bulk=1.2
scramper: beast pig #68a048 tail=sting legs=4.4 bulk=1.1 spines=#3c6a2c eyes=#ffe050
sheep: beast ox #d8c8b0 tail=stub bulk=1.25 legs=4.8 marks=wool:#f8f4ea
goat: beast ox #e8e4dc belly=#c8c0b0 horn=#8a7a64 tail=stub bulk=0.95 legs=6.4
squealer: beast pig #e088b0 tail=sting legs=4.4 bulk=1.15 eyes=#8a1c3c
cow: beast ox #f8f4ee belly=#f0a8b0 horn=#e8dcc0 tail=thin bulk=1.35 legs=5.4 marks=patch:#3c3034
mangler: beast bear #e07c30 tail=sting legs=5 bulk=1.4 tusks eyes=#ffe050 spines=#8a3a1c
bull: beast ox #38303c belly=#504858 horn=#f4ecd8 tail=thin bulk=1.5 legs=5.4 eyes=#ff4030
Jumbo the Elephant: beast trunk #9c8cb4 tail=thin tusks bulk=1.6 legs=6 marks=saddle:#b03ac0
juggernaut: beast trunk #d8a830 belly=#8a6420 tail=thick tusks bulk=1.6 legs=5 spines=#fff0a0 eyes=#ff4030
catoblepas: beast horse #4c4050 horn=#e8dcc0 tail=thin bulk=1.3 legs=5 eyes=#ff4030
# r
black rat: rat #383440 eye=#ffb030
pack rat: rat #6c5c5c pack=#3c8a50
hellrat: rat #c8301c belly=#f08a2c tail=#f08a2c eye=#ffe860 bristles=#ffb030
the Rat King: person #9c8070 #8a3aa8 robe ears=large face=snout eyes=#ffe040 hat=crown tail=#d89a98 weapon=sword
# s
barking spider: icon hanging-spider #d88030
# u
Pegasus: beast horse #fbfbff mane=#d0d8f0 tail=hair legs=8.6
Nightmare: beast horse #2c2630 mane=#f0501c tail=hair legs=8.6 eyes=#ff4030 marks=socks:#f0701c
# w
acid worm: worm #78b838 rings=#d8f070
bloodworm: worm #a8442c size=0.72 teeth
tunnel worm: worm #d03828 rings=#8a1c1c teeth
# A
movanic deva: person pale #3a6ad0 robe hair=#f8f4e0 wings=feather:#c8dcf8 weapon=sword:#ffb040
monadic deva: person tan #48b8c0 robe hair=#3c2c24 wings=feather:#d0f4f4 weapon=mace
astral deva: person pale #f4f4fa armour hair=#e8b848 hat=halo wings=feather:#ffffff weapon=hammer:#ffe27a
Planetar: person #48b8a8 #f0f4f8 armour hat=halo wings=feather:#d8f4ec weapon=sword hairStyle=bald
Solar: person #d89848 #fff4d0 armour hair=#ffe890 hat=halo wings=feather:#ffe090 weapon=bow:#ffd850
# B
rhumbat: bat #e0c030 eye=#ff2020 size=0.84
athol: bat #b0aca8 eye=#ff3020 size=0.9
hellbat: bat #d0341c eye=#ffe860
mobat: bat #3c3448 eye=#ff5040
mongbat: person #b8744c #8a4c28 small bare face=snout ears=large eyes=#ffe050 wings=bat:#e0803c tail=#b8744c size=0.86
harpy: person pale #8a8478 bare face=human eyes=#ffd040 hair=#5c5450:wild wings=feather:#b0a494
byakhee: person #8a5a34 #5c3c24 bare face=blank eyes=#ff4030 ears=pointed wings=bat:#a87040 tail=#8a5a34
nightgaunt: person #3c3028 #2c221c bare face=blank eyes=#3c3028 horns=#5c4c40 wings=bat:#4c3c30 tail=#3c3028
# D
baby deep dragon: dragon #8a3ac0 baby eye=ink
deep dragon: dragon #8a3ac0 wing=#5c1c88
wyvern: dragon #a86838 wing=#7a4424 belly=#e8c890
# F
disgusting mold: mold #38a8a0
black mold: mold #3c3448
# G
gnome thief: gnome #38303c #4c4454 face=mask weapon=dagger
deep gnome: gnome #7c7a88 #a8a4b0 skin=#a89c94 weapon=pick
gnome warrior: gnome #b0382c #e0782c armour weapon=sword shield=#a8844c
Ruggo the Gnome King: gnome #7a2ca0 #e0b040 beard=#e8a040 hat=crown cape=#3a9a58 weapon=axe
gnoll: gnoll clothes=#7c7874
gnoll warrior: gnoll clothes=#d8d4cc weapon=axe shield=#8a3a2c
gnoll chieftain: gnoll clothes=#8a3ab0 hat=horned:#d0a040 cape=#5c1c68 weapon=sword
gnoll shaman: gnoll robe clothes=#d8b030 weapon=staff:#70f0ff
# H
the Largest Giant: giant #d88ac0 #7a3a98 armour hair=#8a3a24 beard=#8a3a24 weapon=hammer
Father Dagon: person #4c9858 #2c5c48 broad bare face=fangs eyes=#ffe050 hair=#2c6848:mohawk tail=#4c9858 weapon=trident
Mother Hydra: person #58b098 #8a4c68 broad dress face=fangs eyes=#ff8ad0 hair=#2c5c78:long hat=crown weapon=staff:#f07ab0
# J
vorpal jabberwock: dragon #c83a90 wing=#4c2c88 belly=#f8d0a0 eye=#70ff70
# L
Vecna: lich #7a2c9c eyes=#70ff70 hat=crown cape=#2c1c38 weapon=staff:#70ff70
# M
troll mummy: bandaged broad eyes=#ff7030 hair=#6a8a5c:wild
# O
ogre mage: person #4c78c8 #c8a83c broad robe face=tusks horns=#ece0c4 weapon=staff:#ff70d0
shadow ogre: person #3c3848 #28242f broad bare face=tusks eyes=#c070ff weapon=club:#5c5468
# P
moldy pudding: blob #7a9c4c height=0.6 width=12 spots=#c8d890
shoggoth: blob #40384c height=0.9 width=12.4
giant shoggoth: blob #5c3c54 height=1.1 width=13
# Q
Doctor Frankenstein: person pale #f4f4f8 robe trim=#8a3ac0 hair=#4c4450:wild weapon=wand:#70ff70
# S
king cobra: snake #98a0a8 hood pattern=#f4e070 eye=#ff4030
weresnake: snake #8a5c38 pattern=#f0c050 eye=#ffe040
asphynx: snake #48405c hood pattern=#e8a040 eye=#ffffff size=0.9
# T
two-headed troll: person #6ca04c #5c4430 broad bare two-headed face=nose eyes=#ff5a30 weapon=club
black troll: troll #3c3a46 #8a2c2c armour clothes=#2c2a34 weapon=axe
# U
water hulk: person #3c8a70 #2c6054 broad armour legs=#347868 boots=#204840 face=fangs eyes=#d8fff0 horns=#204840
# V
fire vampire: person #f0a078 #c82c1c face=fangs eyes=#ffffff hair=#ffb030:wild cape=#f08a24
star vampire: person #f0ecf8 #d8d0ec face=fangs eyes=#ff3a5a hair=#f4f0ff hat=headband:#ffe050 cape=#a0a8d8
vampire mage: person #e8dede #3a58c8 robe face=fangs eyes=#e02828 hair=#1c1620 cape=#1c2c68 weapon=staff:#70d0ff
Count Dracula: person #e8dede #1e1a28 armour trim=#c82c3c face=fangs eyes=#ff2828 hair=#1c1620 cape=#c01c34 weapon=staff:#c8c0d0
# W
wight: person #b0b4b0 #8a8478 robe face=skull eyes=#a0ffb0 hair=#d8d8d0:wild weapon=dagger
# Z
ghoul mage: person #8a8098 #2c2834 robe face=fangs eyes=#70ff70 hair=#2c2434 weapon=staff:#70ff70
ghast: person #a890b8 #5c3c68 bare face=fangs eyes=#ff4030 hair=#8a8478:wild
ghoul queen: person #9a88a8 #2c2434 dress face=fangs eyes=#ffffff hair=#1c1620:long hat=crown
gug: person #48404c #302a38 broad bare face=fangs eyes=#ff4060 hair=#241e2c:wild horns=#a89ca8
# '
wax golem: golem #e8dcc0 eyes=#ff9a2c
plastic golem: golem #444050 trim=#f05a9a legs=#f05a9a boots=#f0d040 eyes=#ffffff
Frankenstein's Monster: person #88a878 #4c4458 broad armour legs=#38343c hair=#1c1820
ruby golem: golem #d82040 eyes=#ffffff
diamond golem: golem #e8f4fc eyes=#d858e0 horns=#ffffff
sapphire golem: golem #2c7ae8 eyes=#ffffff hat=crown
steel golem: golem #7890b8 eyes=#ff4a30 hat=helmet:#98acd0
crystal golem: golem #a8b8fc eyes=#ffffff
# @
@ werepanther: person brown #38304a eyes=#ffb030 hair=#1c1824:long
@ weretiger: person tan #f08a24 bare eyes=#ffb030 hair=#e07a1c:wild
@ weresnake: person tan #8a6a3c robe eyes=#ffb030 hairStyle=bald
@ werespider: person pale #3c2c48 dress eyes=#ffb030 hair=#1c1424:long
gibberling: person #a8a098 #6c6460 small bare face=fangs eyes=#ffe050 hair=#787070:wild
grimlock: person #5c5864 #3c3840 bare face=nose eyes=#e8e8e8 hair=#28242c:wild weapon=axe:#7c7670
High-elf: elf #f4f4fa #f8f0c0 cape=#b8d0f0 weapon=staff:#ffffff
drow: elf #48344c #f4f4fa skin=#5c5468 weapon=sword
mugger: person pale #3c3844 face=mask hat=cap:#2c2834 weapon=club
gypsy: person tan #d84a9a dress trim=#f0c040 hair=#1c1820:long hat=headband:#f0c040
black marketeer: person pale #2c2834 robe trim=#f0c040 beard=#2c2020 hat=tall:#2c2834 weapon=sword
# ghosts
shadow: ghost #38286c #ff78ff
# &
spined devil: demon #58904c
bearded devil: demon #4c4458 beard=#28242c weapon=trident
bar-lgura: person #e07c34 #8a3a1c broad bare face=fangs eyes=#ffe050 hair=#8a3a1c:wild horns=#ece0c4
chasme: demon #38a8b0 face=blank eyes=#ff3a30 horns=none wings=feather:#c8f0f0
babau: demon #3c3440 face=skull eyes=#ff4030 horns=#8a8494
nabassu: demon #48404c face=fangs eyes=#ffffff wings=bat:#6c5c78 weapon=scythe:#a898b8
Cthulhu: person #6a9858 #5c2c78 broad bare face=tentacles eyes=#ff4ad0 wings=bat:#7a3a9a
Maugneshaagar: lord #3a2c44 eyes=#c070ff wings=bat:#5c2c78 weapon=scimitar
# ;
giant crab: icon sad-crab #58a060
# :
gila monster: reptile #f07c28 belly=#ffc080 crest=#e06a1c bands=#2c2024
rhaumbusun: lizard #c868d0 belly=#f0c0f4 size=0.8
basilisk: reptile #44404c belly=#7a8a58 crest=#e03a34 eye=#ff4030
komodo dragon: reptile #6c8a48 belly=#b8c088 bands=#4c6430
# heroes
flame mage: robed #d83a1c trim=#ffb030 hair=#f07a1c hat=wizard:#d83a1c weapon=staff:#ffb030
ice mage: robed #e8f4fc trim=#58a8e8 hair=#f4f8fc hat=wizard:#a8d8f4 weapon=staff:#70e0ff
necromancer: robed #2c2834 skin=#d8d0d8 trim=#8a3ac0 hat=hood:#2c2834 weapon=staff:bone
undead slayer: person pale #3c3444 hair=#5a4030 hat=wide:#2c2434 cape=#2c2434 weapon=dagger:#b8844c
yeoman: person pale #f0ece0 trim=#c83a34 legs=#c83a34 hair=#8a5028 hat=cap:#3c3034 weapon=spear
# quest leaders
High Flame Mage: robed #a81c34 trim=#ffd040 beard=#f0a050 hat=crown cape=#f0701c weapon=staff:#ffe050
High Ice Mage: robed #4878c8 trim=#e8f8ff beard=#ffffff hat=crown:#c8ecff cape=#d8f0ff weapon=staff:#e8ffff
Dark Lord: person #c8c0cc #3c1c54 armour face=skull eyes=#c070ff hat=crown cape=#1e1828 weapon=staff:#a040ff
Van Helsing: person pale #7a4a34 trim=#c8a040 beard=#a8a098 hat=wide:#3c2820 cape=#5c3424 weapon=hammer
Chief Yeoman Warder: person pale #c82c34 robe trim=#f0c040 beard=#d8d4cc hat=wide:#241e2c weapon=axe
# nemeses
Water Mage: robed #2c58b8 skin=#b8d0e0 beard=#a0d8f0 hat=wizard:#2c7ac8 cape=#38b0c8 weapon=staff:#58b0ff
Earth Mage: robed #6c4c2c skin=tan beard=#8a7a5c hat=hood:#6c4c2c cape=#5c7a34 weapon=staff:#a0e058
Colonel Blood: person pale #8a1c34 trim=#f0c040 legs=#2c2834 hair=#2c2020:long hat=plume:#4c1c2c cape=#2c2834 weapon=sword
# quest guardians
igniter: robed #e0602c hair=#c83a1c weapon=wand:#ffc040
froster: robed #d0e8f4 hair=#e8f0f4 weapon=wand:#58c8ff
embalmer: robed #4c4450 skin=#d8d0c8 hair=#2c2834 weapon=scalpel
exterminator: person pale #4c4454 legs=#38343c hair=#8a6044 hat=cap:#38343c weapon=dagger:#b8844c
Yeoman Warder: person pale #d83a3a trim=#2c2834 legs=#2c2834 hair=#6a4028 hat=wide:#2c2834 weapon=spear
`;
