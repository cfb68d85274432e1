// The third build's objects, in its own order: those of object-rows.ts by their names, the others in the same columns.

export const SLASHEM_OBJECT_ROWS = `
# ILLOBJ ] none
strange object
# WEAPON ) melee
orcish dagger, dagger, athame, silver dagger
elven dagger|runed dagger|6|10|4|5
dark elven dagger|black runed dagger|0|10|4|5
wooden stake||3|20|50|6
great dagger||0|20|500|6
worm tooth, knife, stiletto, scalpel, crysknife, axe, battle-axe, dwarvish mattock, orcish short sword,
short sword
silver short sword||7|36|50|6
dwarvish short sword
elven short sword|runed short sword|6|30|10|8
dark elven short sword|black runed short sword|0|30|10|8
broadsword, runesword
elven broadsword|runed broadsword|6|70|10|10
long sword
silver long sword||7|48|75|8
katana, two-handed sword, tsurugi, scimitar
rapier||0|30|40|6
silver saber, club, aklys
baseball bat||3|40|50|8
fly swatter||2|10|3|10
silver mace||7|36|65|6
mace, morning star, flail, war hammer
heavy hammer||6|60|500|6
quarterstaff, partisan, glaive, spetum, ranseur, bardiche, voulge, halberd, fauchard, guisarme, bill-guisarme,
lucern hammer, bec de corbin, orcish spear, spear, silver spear
elven spear|runed spear|6|30|3|7
dwarvish spear, javelin, trident, lance
# WEAPON ) launcher
orcish bow, bow, elven bow
dark elven bow|black runed bow|0|30|60|2
yumi
# WEAPON ) missile
orcish arrow, arrow, silver arrow
elven arrow|runed arrow|6|1|2|7
dark elven arrow|black runed arrow|0|1|2|7
ya
# WEAPON ) launcher
sling
pistol||6|20|100|2
submachine gun||6|25|250|2
heavy machine gun||6|500|2000|2
rifle||6|30|150|2
assault rifle||6|40|1000|2
sniper rifle||6|50|4000|2
shotgun||6|35|200|2
auto shotgun||6|60|1500|2
rocket launcher||6|750|3500|2
grenade launcher||6|55|1500|2
# WEAPON ) missile
bullet||6|1|5|20
silver bullet||7|1|15|20
shotgun shell||1|1|10|30
rocket||4|200|450|45
frag grenade||2|25|350|0
gas grenade||9|25|350|0
stick of dynamite|red stick|1|30|150|0
# WEAPON ) launcher
crossbow
# WEAPON ) missile
crossbow bolt, dart, shuriken, boomerang
# WEAPON ) melee
bullwhip, rubber hose
# ARMOR [ shirt
Hawaiian shirt, T-shirt
# ARMOR [ suit
plate mail, crystal plate mail, bronze plate mail, splint mail, banded mail
dwarvish mithril-coat||6|150|240|6
dark elven mithril-coat||0|150|240|6
elven mithril-coat||6|150|240|5
chain mail, orcish chain mail, scale mail, studded leather armor, ring mail, orcish ring mail, leather armor,
leather jacket
robe|red robe|1|40|25|2
robe of protection|blue robe|4|40|50|5
robe of power|orange robe|9|40|50|1
robe of weakness|green robe|2|40|50|1
gray dragon scale mail, silver dragon scale mail
shimmering dragon scale mail||6|50|1200|9
deep dragon scale mail||5|50|1200|9
red dragon scale mail, white dragon scale mail, orange dragon scale mail, black dragon scale mail,
blue dragon scale mail, green dragon scale mail, yellow dragon scale mail, gray dragon scales,
silver dragon scales
shimmering dragon scales||6|50|700|3
deep dragon scales||5|50|500|3
red dragon scales, white dragon scales, orange dragon scales, black dragon scales, blue dragon scales,
green dragon scales, yellow dragon scales
# ARMOR [ cloak
mummy wrapping, orcish cloak, dwarvish cloak, oilskin cloak, elven cloak
lab coat|white coat|15|10|60|1
leather cloak, cloak of protection
poisonous cloak|dirty rag|2|10|40|0
cloak of invisibility, cloak of magic resistance, cloak of displacement
# ARMOR [ helmet
elven leather helm, orcish helm, dwarvish iron helm, fedora, cornuthaum, dunce cap, dented pot, helmet,
helm of brilliance, helm of opposite alignment, helm of telepathy
# ARMOR [ gloves
leather gloves, gauntlets of fumbling, gauntlets of power
gauntlets of swimming|black gloves|3|10|50|1
gauntlets of dexterity
# ARMOR [ shield
small shield, elven shield, Uruk-hai shield, orcish shield, large shield, dwarvish roundshield,
shield of reflection
# ARMOR [ boots
low boots, iron shoes, high boots, speed boots, water walking boots, jumping boots, elven boots
kicking boots|steel boots|3|15|8|1
fumble boots, levitation boots
# RING = none
adornment, hunger
mood|ridged|6|3|100|0
protection, protection from shape changers
sleeping|wedding|15|3|100|0
stealth, sustain ability, warning, aggravate monster, cold resistance, gain constitution
gain dexterity|obsidian|0|3|150|0
gain intelligence|plain|7|3|150|0
gain strength
gain wisdom|glass|6|3|150|0
increase accuracy, increase damage, slow digestion, invisibility, poison resistance, see invisible,
shock resistance, fire resistance, free action, levitation, regeneration, searching, teleportation, conflict,
polymorph, polymorph control, teleport control
# AMULET " none
amulet of change
amulet of drain resistance|warped|6|20|150|0
amulet of ESP
amulet of flying|convex|6|20|150|0
amulet of life saving, amulet of magical breathing, amulet of reflection, amulet of restful sleep,
amulet of strangulation, amulet of unchanging, amulet versus poison
amulet versus stone|lunate|6|20|150|0
cheap plastic imitation of the Amulet of Yendor, Amulet of Yendor
# TOOL ( container
large box, chest, ice box, sack, oilskin sack, bag of holding, bag of tricks
# TOOL ( none
skeleton key, lock pick, credit card, tallow candle, wax candle
magic candle|candle|15|2|500|400
oil lamp, brass lantern, magic lamp, tin whistle, magic whistle, wooden flute, magic flute, tooled horn,
frost horn, fire horn, horn of plenty, wooden harp, magic harp, bell, bugle, leather drum, drum of earthquake,
land mine, beartrap
spoon||6|1|5000|0
# TOOL ( weapon
pick-axe
fishing pole||6|30|50|2
grappling hook, unicorn horn
torch||3|20|8|2
green lightsaber|lightsaber|6|60|500|3
blue lightsaber|lightsaber|6|60|500|5
red lightsaber|lightsaber|6|60|500|9
red double lightsaber|double lightsaber|6|60|1000|9
# TOOL ( none
expensive camera, mirror, crystal ball, lenses, blindfold, towel, saddle, leash, stethoscope, tinning kit
medical kit|leather bag|3|25|500|20
tin opener, can of grease, figurine, magic marker
bandage||15|1|1|0
phial||14|2|1|0
Candelabrum of Invocation, Bell of Opening
# FOOD % none
tripe ration, corpse, egg, meatball, meat stick, huge chunk of meat, meat ring
eyeball||15|1|5|10
severed hand||3|1|7|40
kelp frond, eucalyptus leaf, clove of garlic, sprig of wolfsbane, apple, carrot, pear
asian pear||10|2|8|75
banana, orange
mushroom||0|1|9|90
melon, slime mold, lump of royal jelly, cream pie
sandwich||15|10|10|100
candy bar, fortune cookie, pancake
tortilla||15|2|9|80
cheese||11|2|17|250
pill||13|1|5|0
holy wafer||15|1|12|150
lembas wafer, cram ration, food ration, K-ration, C-ration, tin
# POTION ! none
booze, fruit juice, see invisible, sickness, sleeping
clairvoyance|luminescent|15|20|100|0
confusion, hallucination, healing, extra healing, restore ability, blindness
ESP|muddy|3|20|150|0
gain energy, invisibility, monster detection, object detection, enlightenment, full healing, levitation,
polymorph, speed, acid, oil, gain ability, gain level
invulnerability|icy|12|20|300|0
paralysis, water
blood|blood-red|1|20|50|0
vampire blood|blood-red|1|20|350|0
amnesia|sparkling|6|20|100|0
# SCROLL ? none
create monster, taming, light, food detection, gold detection, identify, magic mapping, confuse monster,
scare monster, enchant weapon, enchant armor, remove curse, teleportation, fire, earth, destroy armor, amnesia,
charging, genocide, punishment, stinking cloud
|FOOBIE BLETCH|15|5|100|0
|TEMOV|15|5|100|0
|GARVEN DEH|15|5|100|0
|READ ME|15|5|100|0
blank paper
# SPBOOK + none
force bolt, create monster, drain life
command undead|dark|0|50|500|5
summon undead|black|0|50|500|5
stone to flesh, healing, cure blindness, cure sickness, extra healing, restore ability, create familiar, light
detect monsters|leather|3|50|100|1
detect food, clairvoyance, detect unseen, identify, detect treasure, magic mapping, confuse monster,
slow monster, cause fear, charm monster
enchant weapon|dull|15|50|700|7
enchant armor|thin|15|50|700|7
protection|wide|15|50|100|1
resist poison|big|7|50|100|1
resist sleep|fuzzy|3|50|100|1
endure cold|deep|15|50|200|2
endure heat|spotted|15|50|200|2
insulate|long|15|50|200|2
remove curse, turn undead
jumping|torn|15|50|100|1
haste self
enlighten|faded|7|50|400|4
invisibility, levitation, teleport away
passwall|ochre|11|50|600|6
polymorph, knock
flame sphere|canvas|3|50|100|1
freeze sphere|hardcover|3|50|100|1
wizard lock
dig|parchment|15|50|500|5
cancellation
magic missile|vellum|15|50|200|2
fireball, cone of cold, sleep, finger of death
lightning|rainbow|15|50|400|4
poison blast|tattered|15|50|400|4
acid stream|colorful|15|50|400|4
|tartan|1|50|0|0
|stylish|15|50|0|0
|psychedelic|13|50|0|0
|spiral-bound|15|50|0|0
|left-handed|15|50|0|0
|stapled|15|50|0|0
blank paper, Book of the Dead
# WAND / none
light, nothing, enlightenment
healing|bamboo|11|7|150|8
locking, make invisible, opening, probing, secret door detection, slow monster, speed monster, striking,
undead turning
draining|ceramic|7|7|175|8
cancellation, create monster
fear|rusty|1|7|200|8
polymorph, teleportation
create horde|black|0|7|300|15
extra healing|bronze|11|7|300|8
wishing, digging, magic missile, fire, cold, sleep, death, lightning
fireball|octagonal|6|7|300|8
|forked|3|7|100|0
|spiked|6|7|100|0
|jeweled|7|7|100|0
# COIN $ none
gold piece
# GEM * none
dilithium crystal, diamond, ruby, jacinth, sapphire, black opal, emerald, turquoise, citrine, aquamarine, amber,
topaz, jet, opal, chrysoberyl, garnet, amethyst, jasper, fluorite, obsidian, agate, jade,
worthless piece of white glass, worthless piece of blue glass, worthless piece of red glass,
worthless piece of yellowish brown glass, worthless piece of orange glass, worthless piece of yellow glass,
worthless piece of black glass, worthless piece of green glass, worthless piece of violet glass
# ROCK * stone
luckstone
healthstone|gray|7|10|60|0
loadstone, touchstone
whetstone|gray|7|10|45|0
flint, rock
# ROCK \` none
boulder, statue
# BALL 0 none
heavy iron ball
# CHAIN _ none
iron chain
# VENOM . none
blinding venom, acid venom
`;
