// The objects in the order in which the game numbers them. A heading names the class, its letter and the part it plays;
// every other line is one object: name|unidentified appearance|colour 0-15|weight|price|value.
// The value is the damage die of a weapon, the protection of armour, the nutrition of food, the level of a spell and the
// charges of a wand. Grey stones are rocks, though they share the gems' letter.

export const COMMON_OBJECT_ROWS = `
# ILLOBJ ] none
strange object||0|0|0|0
# WEAPON ) missile
arrow||6|1|2|6
elven arrow|runed arrow|3|1|2|7
orcish arrow|crude arrow|0|1|2|5
silver arrow||7|1|5|6
ya|bamboo arrow|6|1|4|7
crossbow bolt||6|1|2|4
dart||6|1|2|3
shuriken|throwing star|6|1|5|8
boomerang||3|5|20|9
# WEAPON ) melee
spear||6|30|3|6
elven spear|runed spear|3|30|3|7
orcish spear|crude spear|0|30|3|5
dwarvish spear|stout spear|6|35|3|8
silver spear||7|36|40|6
javelin|throwing spear|6|20|3|6
trident||6|25|5|6
dagger||6|10|4|4
elven dagger|runed dagger|3|10|4|5
orcish dagger|crude dagger|0|10|4|3
silver dagger||7|12|40|4
athame||6|10|4|4
scalpel||6|5|6|3
knife||6|5|4|3
stiletto||6|5|4|3
worm tooth||15|20|2|2
crysknife||15|20|100|10
axe||6|60|8|6
battle-axe|double-headed axe|6|120|40|12
short sword||6|30|10|6
elven short sword|runed short sword|3|30|10|8
orcish short sword|crude short sword|0|35|10|5
dwarvish short sword|broad short sword|6|30|10|7
scimitar|curved sword|6|40|15|8
silver saber||7|40|75|8
broadsword||6|70|10|10
elven broadsword|runed broadsword|3|70|10|10
long sword||6|40|15|8
two-handed sword||6|150|50|12
katana|samurai sword|6|40|80|10
tsurugi|long samurai sword|6|60|500|16
runesword|runed broadsword|0|40|300|8
partisan|vulgar polearm|6|80|10|6
ranseur|hilted polearm|6|50|6|8
spetum|forked polearm|6|50|5|7
glaive|single-edged polearm|6|75|6|6
lance||6|180|10|6
halberd|angled poleaxe|6|150|10|10
bardiche|long poleaxe|6|120|7|8
voulge|pole cleaver|6|125|5|8
dwarvish mattock|broad pick|6|120|50|12
fauchard|pole sickle|6|60|5|6
guisarme|pruning hook|6|80|5|8
bill-guisarme|hooked polearm|6|120|7|8
lucern hammer|pronged polearm|6|150|7|8
bec de corbin|beaked polearm|6|100|8|8
mace||6|30|5|7
morning star||6|120|10|8
war hammer||6|50|5|5
club||3|30|3|6
rubber hose||3|20|3|4
quarterstaff|staff|3|40|5|6
aklys|thonged club|6|15|4|6
flail||6|15|4|7
bullwhip||3|20|4|2
# WEAPON ) launcher
bow||3|30|60|2
elven bow|runed bow|3|30|60|2
orcish bow|crude bow|0|30|60|2
yumi|long bow|3|30|60|2
sling||3|3|20|2
crossbow||3|50|40|2
# ARMOR [ helmet
elven leather helm|leather hat|3|3|8|1
orcish helm|iron skull cap|0|30|10|1
dwarvish iron helm|hard hat|6|30|20|2
fedora||3|3|1|0
cornuthaum|conical hat|4|4|80|0
dunce cap|conical hat|4|4|1|0
dented pot||0|10|8|1
helmet|plumed helmet|6|30|10|1
helm of brilliance|etched helmet|2|50|50|1
helm of opposite alignment|crested helmet|6|50|50|1
helm of telepathy|visored helmet|6|50|50|1
# ARMOR [ suit
gray dragon scale mail||7|40|1200|9
silver dragon scale mail||14|40|1200|9
red dragon scale mail||1|40|900|9
white dragon scale mail||15|40|900|9
orange dragon scale mail||9|40|900|9
black dragon scale mail||0|40|1200|9
blue dragon scale mail||4|40|900|9
green dragon scale mail||2|40|900|9
yellow dragon scale mail||11|40|900|9
gray dragon scales||7|40|700|3
silver dragon scales||14|40|700|3
red dragon scales||1|40|500|3
white dragon scales||15|40|500|3
orange dragon scales||9|40|500|3
black dragon scales||0|40|700|3
blue dragon scales||4|40|500|3
green dragon scales||2|40|500|3
yellow dragon scales||11|40|500|3
plate mail||6|450|600|7
crystal plate mail||15|450|820|7
bronze plate mail||11|450|400|6
splint mail||6|400|80|6
banded mail||6|250|90|4
dwarvish mithril-coat||7|150|240|4
elven mithril-coat||7|150|240|5
chain mail||6|300|75|5
orcish chain mail|crude chain mail|0|300|75|4
scale mail||6|250|45|4
studded leather armor||3|200|15|3
ring mail||6|250|100|3
orcish ring mail|crude ring mail|0|250|80|2
leather armor||3|150|5|2
leather jacket||0|30|10|1
# ARMOR [ shirt
Hawaiian shirt||5|5|3|0
T-shirt||15|5|2|0
# ARMOR [ cloak
mummy wrapping||7|3|2|0
elven cloak|faded pall|0|10|60|1
orcish cloak|coarse mantelet|0|10|40|0
dwarvish cloak|hooded cloak|3|10|50|0
oilskin cloak|slippery cloak|3|10|10|1
robe||1|15|50|2
alchemy smock|apron|15|10|50|1
leather cloak||3|15|40|1
cloak of protection|tattered cape|3|10|50|3
cloak of invisibility|opera cloak|13|10|60|1
cloak of magic resistance|ornamental cope|15|10|60|1
cloak of displacement|piece of cloth|3|10|50|1
# ARMOR [ shield
small shield||3|30|3|1
elven shield|blue and green shield|2|40|7|2
Uruk-hai shield|white-handed shield|6|50|7|1
orcish shield|red-eyed shield|1|50|7|1
large shield||6|100|10|2
dwarvish roundshield|large round shield|6|100|10|2
shield of reflection|polished silver shield|7|50|50|2
# ARMOR [ gloves
leather gloves|old gloves|3|10|8|1
gauntlets of fumbling|padded gloves|3|10|50|1
gauntlets of power|riding gloves|3|30|50|1
gauntlets of dexterity|fencing gloves|3|10|50|1
# ARMOR [ boots
low boots|walking shoes|3|10|8|1
iron shoes|hard shoes|6|50|16|2
high boots|jackboots|3|20|12|2
speed boots|combat boots|3|20|50|1
water walking boots|jungle boots|3|15|50|1
jumping boots|hiking boots|3|20|50|1
elven boots|mud boots|3|15|8|1
kicking boots|buckled boots|3|50|8|1
fumble boots|riding boots|3|20|30|1
levitation boots|snow boots|3|15|30|1
# RING = none
adornment|wooden|3|3|100|0
gain strength|granite|7|3|150|0
gain constitution|opal|7|3|150|0
increase accuracy|clay|1|3|150|0
increase damage|coral|9|3|150|0
protection|black onyx|0|3|100|0
regeneration|moonstone|7|3|200|0
searching|tiger eye|3|3|200|0
stealth|jade|2|3|100|0
sustain ability|bronze|11|3|100|0
levitation|agate|1|3|200|0
hunger|topaz|6|3|100|0
aggravate monster|sapphire|4|3|150|0
conflict|ruby|1|3|300|0
warning|diamond|15|3|100|0
poison resistance|pearl|15|3|150|0
fire resistance|iron|6|3|200|0
cold resistance|brass|11|3|150|0
shock resistance|copper|11|3|150|0
free action|twisted|6|3|200|0
slow digestion|steel|6|3|200|0
teleportation|silver|7|3|200|0
teleport control|gold|11|3|300|0
polymorph|ivory|15|3|300|0
polymorph control|emerald|10|3|300|0
invisibility|wire|6|3|150|0
see invisible|engagement|6|3|150|0
protection from shape changers|shiny|14|3|100|0
# AMULET " none
amulet of ESP|circular|6|20|150|0
amulet of life saving|spherical|6|20|150|0
amulet of strangulation|oval|6|20|150|0
amulet of restful sleep|triangular|6|20|150|0
amulet versus poison|pyramidal|6|20|150|0
amulet of change|square|6|20|150|0
amulet of unchanging|concave|6|20|150|0
amulet of reflection|hexagonal|6|20|150|0
amulet of magical breathing|octagonal|6|20|150|0
cheap plastic imitation of the Amulet of Yendor|Amulet of Yendor|6|20|0|0
Amulet of Yendor|Amulet of Yendor|6|20|30000|0
# TOOL ( container
large box||3|350|8|0
chest||3|600|16|0
ice box||15|900|42|0
sack|bag|3|15|2|0
oilskin sack|bag|3|15|100|0
bag of holding|bag|3|15|100|0
bag of tricks|bag|3|15|100|20
# TOOL ( none
skeleton key|key|6|3|10|0
lock pick||6|4|20|0
credit card||15|1|10|0
tallow candle|candle|15|2|10|200
wax candle|candle|15|2|20|400
brass lantern||11|30|12|1500
oil lamp|lamp|11|20|10|1500
magic lamp|lamp|11|20|500|1500
expensive camera||0|12|200|50
mirror|looking glass|7|13|10|0
crystal ball|glass orb|14|150|60|5
lenses||14|3|80|0
blindfold||0|2|20|0
towel||5|2|50|0
saddle||3|200|150|0
leash||3|12|20|0
stethoscope||6|2|75|0
tinning kit||6|100|30|70
tin opener||6|4|30|0
can of grease||6|15|20|25
figurine||7|50|80|0
magic marker||1|2|1000|70
land mine||1|200|180|0
beartrap||6|200|60|0
tin whistle|whistle|6|3|10|0
magic whistle|whistle|6|3|10|0
wooden flute|flute|3|5|12|0
magic flute|flute|3|5|144|5
tooled horn|horn|15|18|5|0
frost horn|horn|15|18|50|5
fire horn|horn|15|18|50|5
horn of plenty|horn|15|18|50|15
wooden harp|harp|3|30|50|0
magic harp|harp|3|30|50|5
bell||11|30|50|0
bugle||11|10|15|0
leather drum|drum|3|25|25|0
drum of earthquake|drum|3|25|25|5
# TOOL ( weapon
pick-axe||6|100|50|6
grappling hook|iron hook|6|30|50|2
unicorn horn||15|20|100|12
# TOOL ( none
Candelabrum of Invocation|candelabrum|11|10|5000|0
Bell of Opening|silver bell|7|10|5000|0
# FOOD % none
tripe ration||3|10|15|200
corpse||3|50|5|50
egg||15|1|9|80
meatball||3|1|5|5
meat stick||3|1|5|5
huge chunk of meat||3|400|105|2000
meat ring||3|1|5|5
glob of gray ooze||7|20|6|20
glob of brown pudding||3|20|6|20
glob of green slime||2|20|6|20
glob of black pudding||0|20|6|20
kelp frond||2|1|6|30
eucalyptus leaf||2|1|6|30
apple||1|2|7|50
orange||9|2|9|80
pear||10|2|7|50
melon||10|5|10|100
banana||11|2|9|80
carrot||9|2|7|50
sprig of wolfsbane||2|1|7|40
clove of garlic||15|1|7|40
slime mold||3|5|17|80
lump of royal jelly||11|2|15|200
cream pie||15|10|10|100
candy bar||3|2|10|100
fortune cookie||11|1|7|40
pancake||11|2|15|200
lembas wafer||15|5|45|800
cram ration||3|15|35|600
food ration||3|20|45|800
K-ration||3|10|25|400
C-ration||3|10|20|300
tin||6|10|5|0
# POTION ! none
gain ability|ruby|1|20|300|0
restore ability|pink|13|20|100|0
confusion|orange|9|20|100|0
blindness|yellow|11|20|150|0
paralysis|emerald|10|20|300|0
speed|dark green|2|20|200|0
levitation|cyan|6|20|200|0
hallucination|sky blue|6|20|100|0
invisibility|brilliant blue|12|20|150|0
see invisible|magenta|5|20|50|0
healing|purple-red|5|20|100|0
extra healing|puce|1|20|100|0
gain level|milky|15|20|300|0
enlightenment|swirly|3|20|200|0
monster detection|bubbly|15|20|150|0
object detection|smoky|7|20|150|0
gain energy|cloudy|15|20|150|0
sleeping|effervescent|7|20|100|0
full healing|black|0|20|200|0
polymorph|golden|11|20|200|0
booze|brown|3|20|50|0
sickness|fizzy|6|20|50|0
fruit juice|dark|0|20|50|0
acid|white|15|20|250|0
oil|murky|3|20|250|0
water|clear|6|20|100|0
# SCROLL ? none
enchant armor|ZELGO MER|15|5|80|0
destroy armor|JUYED AWK YACC|15|5|100|0
confuse monster|NR 9|15|5|100|0
scare monster|XIXAXA XOXAXA XUXAXA|15|5|100|0
remove curse|PRATYAVAYAH|15|5|80|0
enchant weapon|DAIYEN FOOELS|15|5|60|0
create monster|LEP GEX VEN ZEA|15|5|200|0
taming|PRIRUTSENIE|15|5|200|0
genocide|ELBIB YLOH|15|5|300|0
light|VERR YED HORRE|15|5|50|0
teleportation|VENZAR BORGAVVE|15|5|100|0
gold detection|THARR|15|5|100|0
food detection|YUM YUM|15|5|100|0
identify|KERNOD WEL|15|5|20|0
magic mapping|ELAM EBOW|15|5|100|0
amnesia|DUAM XNAHT|15|5|200|0
fire|ANDOVA BEGARIN|15|5|100|0
earth|KIRJE|15|5|200|0
punishment|VE FORBRYDERNE|15|5|300|0
charging|HACKEM MUCHE|15|5|300|0
stinking cloud|VELOX NEB|15|5|300|0
|FOOBIE BLETCH|15|5|100|0
|TEMOV|15|5|100|0
|GARVEN DEH|15|5|100|0
|READ ME|15|5|100|0
|ETAOIN SHRDLU|15|5|100|0
|LOREM IPSUM|15|5|100|0
|FNORD|15|5|100|0
|KO BATE|15|5|100|0
|ABRA KA DABRA|15|5|100|0
|ASHPD SODALG|15|5|100|0
|ZLORFIK|15|5|100|0
|GNIK SISI VLE|15|5|100|0
|HAPAX LEGOMENON|15|5|100|0
|EIRIS SAZUN IDISI|15|5|100|0
|PHOL ENDE WODAN|15|5|100|0
|GHOTI|15|5|100|0
|MAPIRO MAHAMA DIROMAT|15|5|100|0
|VAS CORP BET MANI|15|5|100|0
|XOR OTA|15|5|100|0
|STRC PRST SKRZ KRK|15|5|100|0
blank paper|unlabeled|15|5|60|0
# SPBOOK + none
dig|parchment|3|50|500|5
magic missile|vellum|3|50|200|2
fireball|ragged|15|50|400|4
cone of cold|dog eared|15|50|400|4
sleep|mottled|15|50|100|1
finger of death|stained|15|50|700|7
light|cloth|3|50|100|1
detect monsters|leathery|3|50|100|1
healing|white|15|50|100|1
knock|pink|13|50|100|1
force bolt|red|1|50|100|1
confuse monster|orange|9|50|200|2
cure blindness|yellow|11|50|200|2
drain life|velvet|5|50|200|2
slow monster|light green|10|50|200|2
wizard lock|dark green|2|50|200|2
create monster|turquoise|14|50|200|2
detect food|cyan|6|50|200|2
cause fear|light blue|12|50|300|3
clairvoyance|dark blue|4|50|300|3
cure sickness|indigo|4|50|300|3
charm monster|magenta|5|50|300|3
haste self|purple|5|50|300|3
detect unseen|violet|5|50|300|3
levitation|tan|3|50|400|4
extra healing|plaid|2|50|300|3
restore ability|light brown|3|50|400|4
invisibility|dark brown|3|50|400|4
detect treasure|gray|7|50|400|4
remove curse|wrinkled|15|50|300|3
magic mapping|dusty|15|50|500|5
identify|bronze|11|50|300|3
turn undead|copper|11|50|600|6
polymorph|silver|7|50|600|6
teleport away|gold|11|50|600|6
create familiar|glittering|15|50|600|6
cancellation|shining|15|50|700|7
protection|dull|15|50|100|1
jumping|thin|15|50|100|1
stone to flesh|thick|15|50|300|3
blank paper|plain|15|50|0|0
novel|paperback|12|0|20|0
Book of the Dead|papyrus|15|20|10000|7
# WAND / none
light|glass|14|7|100|15
secret door detection|balsa|3|7|150|15
enlightenment|crystal|14|7|150|15
create monster|maple|3|7|200|15
wishing|pine|3|7|500|3
nothing|oak|3|7|100|8
striking|ebony|3|7|150|8
make invisible|marble|7|7|150|8
slow monster|tin|6|7|150|8
speed monster|brass|11|7|150|8
undead turning|copper|11|7|150|8
polymorph|silver|7|7|200|8
cancellation|platinum|15|7|200|8
teleportation|iridium|14|7|200|8
opening|zinc|6|7|150|8
locking|aluminum|6|7|150|8
probing|uranium|6|7|150|8
digging|iron|6|7|150|8
magic missile|steel|6|7|150|8
fire|hexagonal|6|7|175|8
cold|short|6|7|175|8
sleep|runed|6|7|175|8
death|long|6|7|500|8
lightning|curved|6|7|175|8
|forked|3|7|100|0
|spiked|6|7|100|0
|jeweled|7|7|100|0
# COIN $ none
gold piece||11|0|1|0
# GEM * none
dilithium crystal|white|15|1|4500|0
diamond|white|15|1|4000|0
ruby|red|1|1|3500|0
jacinth|orange|9|1|3250|0
sapphire|blue|4|1|3000|0
black opal|black|0|1|2500|0
emerald|green|2|1|2500|0
turquoise|green|2|1|2000|0
citrine|yellow|11|1|1500|0
aquamarine|green|2|1|1500|0
amber|yellowish brown|3|1|1000|0
topaz|yellowish brown|3|1|900|0
jet|black|0|1|850|0
opal|white|15|1|800|0
chrysoberyl|yellow|11|1|700|0
garnet|red|1|1|700|0
amethyst|violet|5|1|600|0
jasper|red|1|1|500|0
fluorite|violet|5|1|400|0
obsidian|black|0|1|200|0
agate|orange|9|1|200|0
jade|green|2|1|300|0
worthless piece of white glass|white|15|1|0|0
worthless piece of blue glass|blue|4|1|0|0
worthless piece of red glass|red|1|1|0|0
worthless piece of yellowish brown glass|yellowish brown|3|1|0|0
worthless piece of orange glass|orange|9|1|0|0
worthless piece of yellow glass|yellow|11|1|0|0
worthless piece of black glass|black|0|1|0|0
worthless piece of green glass|green|2|1|0|0
worthless piece of violet glass|violet|5|1|0|0
# ROCK * stone
luckstone|gray|7|10|60|0
loadstone|gray|7|500|1|0
touchstone|gray|7|10|45|0
flint|gray|7|10|1|6
rock||7|10|0|3
# ROCK \` none
boulder||7|6000|0|20
statue||15|2500|0|20
# BALL 0 none
heavy iron ball||6|480|10|25
# CHAIN _ none
iron chain||6|120|0|4
# VENOM . none
blinding venom|splash of venom|3|1|0|0
acid venom|splash of venom|3|1|0|6
`;
