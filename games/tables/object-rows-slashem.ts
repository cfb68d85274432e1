// The objects that only the third build knows, in the columns of object-rows.ts. Each joins the end of its class and part.

export const SLASHEM_OBJECT_ROWS = `
# WEAPON ) missile
dark elven arrow|black runed arrow|0|1|2|7
bullet||6|1|5|20
silver bullet||14|1|15|20
shotgun shell||1|1|10|30
rocket||6|50|4500|50
frag grenade||2|25|350|20
gas grenade||9|25|350|5
stick of dynamite||1|10|150|12
throwing axe||6|50|15|6
# WEAPON ) melee
dark elven dagger|black runed dagger|0|10|4|5
great dagger|long dagger|6|30|25|8
silver short sword||14|40|80|6
dark elven short sword|black runed short sword|0|30|10|8
silver long sword||14|40|90|10
wooden stake||3|50|50|6
heavy war hammer||6|100|30|12
silver mace||14|45|60|8
spiked club||3|50|6|8
flaming whip||1|20|80|8
chain whip||6|25|40|6
scythe||6|75|6|8
parasol||13|50|5|3
torch|wooden stick|3|20|5|6
green lightsaber|green laser sword|10|60|500|14
blue lightsaber|blue laser sword|12|60|500|15
red lightsaber|red laser sword|1|60|500|16
double lightsaber|double laser sword|13|60|1000|18
# WEAPON ) launcher
dark elven bow|black runed bow|0|30|60|2
pistol|handgun|6|20|100|2
rifle||6|30|150|2
shotgun||6|35|200|2
submachine gun||6|25|250|2
rocket launcher||6|750|3500|2
# ARMOR [ helmet
tinfoil hat|shiny hat|14|3|10|0
football helmet||11|30|10|2
# ARMOR [ suit
shimmering dragon scale mail||6|40|1200|9
deep dragon scale mail||5|40|1200|9
shimmering dragon scales||6|40|700|3
deep dragon scales||5|40|500|3
dark elven mithril-coat||0|150|240|5
robe of power||5|15|300|2
robe of weakness||5|15|50|0
# ARMOR [ cloak
lab coat|coat|15|10|60|1
red cross coat||1|10|60|1
# ARMOR [ boots
flying boots|winged boots|3|15|50|1
calf-leather sandals||3|15|8|1
# RING = none
gain intelligence|lead|6|3|150|0
gain wisdom|titanium|6|3|150|0
gain dexterity|bone|15|3|150|0
sleeping|ridged|6|3|100|0
mood|rainbow|13|3|100|0
# AMULET " none
amulet of drain resistance|warped|6|20|150|0
amulet of flying|convex|6|20|150|0
amulet versus stone|cubical|6|20|150|0
# TOOL ( none
medical kit||15|10|500|20
device||6|30|50|0
# FOOD % none
pill||15|1|10|0
holy wafer||15|1|10|100
mushroom||1|1|5|30
asparagus||2|1|9|40
slice of cake||13|10|12|100
sandwich||3|3|10|80
bag of chips||9|1|8|30
cheese||11|2|17|80
# POTION ! none
invulnerability|luminescent|15|20|300|0
clairvoyance|icy|14|20|150|0
ESP|squishy|13|20|150|0
blood|blood-red|1|20|50|0
vampire blood|dark red|1|20|300|0
amnesia|sparkling|7|20|100|0
# SPBOOK + none
acid stream|hardcover|10|50|400|4
lightning|spotted|12|50|400|4
poison blast|rainbow|2|50|400|4
fire bolt|tattered|1|50|200|2
frost bolt|frayed|14|50|200|2
enchant weapon|runed|6|50|500|5
enchant armor|moldy|2|50|500|5
# WAND / none
healing|ivory|15|7|175|8
extra healing|bone|15|7|200|8
draining|bronze|5|7|175|8
create horde|bamboo|3|7|300|8
fear|willow|0|7|175|8
fireball|ceramic|1|7|300|8
`;
