// What all tables share: names for the numbers that lead from one to another, and the curves of l_config1/README.md.

const fail = text => { throw new Error(text); };

// The names from which each id was made. If a table refers to an id that doesn't exist, the build shows these names in its message.
const words = {};

// A name that is not in the list stops the build.
const named = list => new Proxy(list, {
  get: (all, name) => name in all ? all[name] : fail(`there is no '${String(name)}' among ${Object.keys(all).sort().join(", ")}`),
});

const range = (first, last) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

// Missions are counted in steps. Later tracks of the same chapter begin further up, and their hits count more.
const missionsInChapter = 10;
const tracks = [{ id: 0, step: 0, attack: 1 }, { id: 100, step: 8, attack: 1.15, name: "second" }, { id: 200, step: 16, attack: 1.35, name: "third" }];
const stepOf = (chapter, position, track) => (chapter - 1) * missionsInChapter + position - 1 + track.step;

// Enemies and their guns have rows of their own on each track, and so have the teams, steps and actions that name them. Inside "onTrack", a name such as enemy.mote gives the id on that track.
let trackNow = tracks[0];
const ofTrack = number => number + 100 * trackNow.id;
const onTrack = (track, make) => {
  const before = trackNow;
  trackNow = track;
  const made = make(track);
  trackNow = before;
  return made;
};
const forTracks = make => tracks.flatMap(track => onTrack(track, make));
const namedOnTracks = (list, isOwn = () => true) => {
  const known = named(list);
  return new Proxy(list, { get: (_, name) => isOwn(name) ? ofTrack(known[name]) : known[name] });
};

const round = (value, digits = 0) => Number(value.toFixed(digits));

// Rounds a number to two significant digits, because prices are easier to read that way.
const even = value => Number(value.toPrecision(2));

const at = (x, y) => ({ x, y, z: 0 });

// The row of JumpUICheck that leads to a screen
const wayTo = screen => screen + 1;

// For "names", where a column lists ids and counts by turns: only the ids are rows of the table.
const countsOf = table => [table, null];

const item = named({
  energy: 1000, gold: 1001, diamond: 1002, ticket: 1004, sweepTicket: 1005, renown: 1006, feats: 1007,
  medalPoints: 1061, activity: 1063, masterKey: 1064, fuel: 1065, caseKey: 1066, shortLog: 1071, flightLog: 1072, campaignLog: 1073, plainBox: 1074, rareBox: 1075, ultraBox: 1076,
  alloy: 2001, core: 2002, parts: 2003, seal: 2004,
  notes: 3001, manual: 3002, lectures: 3003, letter: 3004, signal: 3005, echo: 3006,
  primedGuns: 4001, repairFoam: 4002, spareCharge: 4003,
  trickTin: 4004, corkFenders: 4005, spareShield: 4006,
  kestrelPlans: 5002, lamplighterPlans: 5001, thistlePlans: 5003, anvilPlans: 5004,
  bobbinPieces: 5101, glimPieces: 5102, spratPieces: 5103, oldBellPieces: 5104,
  wickBadges: 5201, boBadges: 5202, odaBadges: 5203, tamsinBadges: 5204, fennelBadges: 5205, isoldeBadges: 5206, mothBadges: 5207, solBadges: 5208,
  smallCrate: 10006, crate: 10007, largeCrate: 10008, equipmentCrate: 10021,
  parcel: 10031, bundle: 10032, bottle: 10033, toolbox1: 10041, toolbox2: 10042, toolbox3: 10043,
  glass: 7001, fog: 7002, thunder: 7003, pencil: 7011, sheet: 7012, honey: 7013, button: 7014,
  lightBox: 11000, winBox1: 11001, winBox2: 11002, winBox3: 11003, winHelp: 11011, winFind: 11012, lightHelp: 11013,
  lamplighter: 60001, kestrel: 60002, thistle: 60003, anvil: 60004,
  bobbin: 70001, glim: 70002, sprat: 70003, oldBell: 70004,
  wick: 80001, bo: 80002, oda: 80003, tamsin: 80004, fennel: 80005, isolde: 80006, moth: 80007, sol: 80008,
});

const ship = named({ lamplighter: 50001, kestrel: 50002, thistle: 50003, anvil: 50004 });

// Ships that have an event for their stars, with the id of its first task in UpstarActMission
const featuredShips = { thistle: 101, anvil: 201 };

const wingmanIds = { bobbin: 1, glim: 2, sprat: 3, oldBell: 4 };
const wingmen = Object.keys(wingmanIds);
const wingman = named(wingmanIds);
const wingmanStars = 10;
const wingmanTop = star => 10 + 10 * star;

// The classes of ships and wingmen, from 1 to 3. Each class has a colour.
const craftClass = named({ kestrel: 1, lamplighter: 2, thistle: 2, anvil: 3, bobbin: 1, glim: 2, sprat: 2, oldBell: 3 });
const craftColour = who => 1 + 2 * craftClass[who];

const pilotIds = { wick: 1, bo: 2, oda: 3, tamsin: 4, fennel: 5, isolde: 6, moth: 7, sol: 8 };
const pilots = Object.keys(pilotIds);
const pilot = named(pilotIds);
const pilotClass = named({ wick: 1, bo: 1, oda: 2, tamsin: 2, fennel: 2, isolde: 3, moth: 3, sol: 3 });
const pilotColour = who => 1 + 2 * pilotClass[who];
const rarePilots = pilots.filter(who => pilotClass[who] === 3);
const pilotStars = 15;
const pilotTop = star => 15 + 5 * star;

// Amounts of the attributes in the first line are plain numbers. All other amounts are tenths of a percent.
const attribute = named({
  health: EquipmentEnum.HP, attack: EquipmentEnum.Atk, extraDamage: EquipmentEnum.AtkAdd, armour: EquipmentEnum.Defense,
  healthPercent: EquipmentEnum.HPPer, allHealth: EquipmentEnum.AllHPPer, attackPercent: EquipmentEnum.AtkPer, allAttack: EquipmentEnum.AllAtkPer,
  wingmen: EquipmentEnum.WingmanAttackPlus, damage: EquipmentEnum.AtkAddPlus, defence: EquipmentEnum.DefensePer,
  dodge: EquipmentEnum.DodgePer, critical: EquipmentEnum.CritPer, criticalDamage: EquipmentEnum.CritPlus, enemies: EquipmentEnum.EnemyEnerjyPlus,
  bosses: EquipmentEnum.BossEnerjyPlus, gold: EquipmentEnum.GoldAddPlus, fireRate: EquipmentEnum.ATKSpeedPlus,
});
const gives = (kind, Value, Rare = 1) => ({ Key: attribute[kind], Value, Rare });
const attributeList = amounts => Object.entries(amounts).map(([kind, amount]) => `${attribute[kind]}_${amount}`).join(",");

const pickup = named({ power: 101, repair: 102, block: 103, life: 104, salvo: 105, shield: 106, switchShip: 107, surprise: 108, fullPower: 109, interference: 201 });

// Battle actions: what skills, pickups and enemies do to ships.
// The first hundreds are for players, 500 and above for enemies. "leadingActions" are those that name teams, enemies or guns, so they have a row for each track.
const leadingActions = ["buoyBurst", "fireflies", "spores", "seedfall", "standstill", "escort", "lastCall", "hoist"];
const action = namedOnTracks({
  repair: 101, hardenedHull: 102, hotBarrels: 103, quickLoader: 104, sureAim: 105, keelSweep: 106, goldNose: 107, bossHunter: 108,
  secondSelf: 111, turnGlass: 112, guardRing: 113, glassLantern: 114, thistledown: 115, lentThistle: 116, lentAnvil: 117, fullPower: 118,
  thornCoat: 202, slowBurn: 203, sparkRain: 301, helpingHand: 401,
  buoyBurst: 501, crateLoot: 502, offer: 503, quake: 504, secondLook: 505, thirdLook: 506, tend: 507, bearing: 508,
  spores: 511, seedfall: 512, fuse: 513, fireflies: 514, goOut: 515, flinch: 516,
  jolt: 521, standstill: 522, escort: 523, lastCall: 524, hoist: 525,
  hitSafety: 601, nearDeath: 602, lastBlow: 603, hordeGrowth: 611, hordePower: 612, hordeRepair: 613, hordeSalvo: 614, ladderPower: 615,
  harbourFog: 701, jammedGuns: 702, dampPowder: 703, stiffLoaders: 704, thinHull: 705, shortNet: 706, heavySwell: 707, slowLeak: 708,
  trialTimer: 1065, trialStart: 1066, shieldSkill: 900008, revived: 900009,
}, name => leadingActions.includes(name));

// Empty here: the file of each chapter adds its enemies, see "chapter" below.
const enemyIds = {};
const enemy = namedOnTracks(enemyIds);
const enemies = () => Object.keys(enemyIds);

// The plans of flight for teams. Every enemy can fly every plan.
const planIds = {
  line: 1, block: 2, vee: 3, dive: 4, column: 5, left: 6, right: 7, snake: 8, flank: 9, hunt: 10, guard: 11, boss: 12,
  loop: 13, pool: 14, hook: 15, port: 16, starboard: 17, shadow: 18, shower: 19,
  sortie: 20, raid: 21, stoop: 22, sentry: 23, wheel: 24, pinwheel: 25, parade: 26, train: 27, march: 28, flutter: 29, breath: 30, volley: 31,
};
const plan = named(planIds);

// The chapters' own plans are numbered after these. A team's id has two digits for its plan, so there can be 99.
const [sharedPlans, mostPlans] = [Object.keys(planIds).length, 99];
const team = (who, how) => {
  const id = enemy[who] * 100 + plan[how];
  words[`EnemyTeam ${id}`] = `${who} ${how}`;
  return id;
};

// The id of the team that hangs on the mother crane's hooks
const hookLoad = 800001;

// How much stronger enemies are at a step than in the first mission. A player who keeps up with them becomes stronger by the same factor.
const strength = step => 1.08 ** step;

// A new player's ship in its first battle, as the sum of everything that adds to it.
const firstShip = { health: 10000, attack: 1000 };
const healthOf = part => round(firstShip.health * part);
const attackOf = part => round(firstShip.attack * part);

// How much each thing that a player owns adds at its first level, as a part of the strength of "firstShip"
const share = named({ hull: 0.85, ship: 0.15, shipLevels: 0.32, slot: 0.02, equipment: 0.12, wingman: 0.04, pilot: 0.04, rank: 0.03 });

// How many levels make a ship, a wingman or a pilot as much stronger as enemies become with a step
const levelsInStep = 2;
const levelStrength = level => strength((level - 1) / levelsInStep);

// How much one point of health or attack adds to the power that players see.
const weight = { health: 0.1, attack: 1 };
const powerOf = step => (firstShip.health * weight.health + firstShip.attack * weight.attack) * strength(step);

// The wheel on the victory screen: how long the pointer stays on each factor, and the fields. It hurries over the good ones.
const wheelStays = { 2: [0.12, 0.16], 3: [0.08, 0.11], 5: [0.07, 0.09] };
const wheelFields = [2, 3, 2, 5, 2, 3, 2];

// The wheel's average factor, with which rewards are calculated: a press at random brings 2.6, and a practised player hits the best field every second time.
const wheelMean = 3;

// Gold that a won mission pays, with the wheel's factor. Getting stronger by a whole step costs the gold of three missions, and a part of a step costs its share.
const missionGold = step => 600 * 1.1 ** step;
const growthGold = (part, step) => even(missionGold(step) * 3 * part);
const levelGold = (part, level) => growthGold(part / levelsInStep, (level - 1) / levelsInStep);

// Ships and slots still get new levels long after the campaign. From this level on, the price grows faster than what a level adds, so that players always have a use for gold.
const lastCheapLevel = 28;
const dearer = level => 1.055 ** Math.max(0, level - lastCheapLevel);

// The damage per second of a ship's guns at a weapon level, as a multiple of the ship's attack
const firepower = level => 1 + 0.25 * (level - 1);

// The health of a boss grows with the weapon level that a ship usually has by the boss's wave. The health of other enemies does not, so a ship with a higher weapon level destroys them faster.
const bossHealth = wave => round(firepower(1 + 0.75 * wave), 2);

// The ship changes its form at weapon levels 4, 7 and 10, and the second and third bring another gun. Level 11 is full power.
const weaponLevels = range(1, 11);
const formAt = level => level < 4 ? 1 : level < 7 ? 2 : level < 10 ? 3 : 4;
const gunsAt = level => level < 4 ? 1 : level < 7 ? 2 : 3;
const gunOf = (who, level, gun) => (ship[who] - 50000) * 1000 + level * 10 + gun;

// A ship's skill must end when the player changes to another ship. The action that ends the skill has the skill's id plus this number.
const takenBack = 10000;

// The additional weapons that a ship can get during a battle, by the ships to which they usually belong
const extraWeapons = { lamplighter: 1, thistle: 2, anvil: 3 };
const extraWeapon = named(extraWeapons);

// Skills of pilots and wingmen are actions, too: three of each, for low, middle and high stars.
const skillGrades = [1, 2, 3];
const pilotSkill = (who, grade) => 3000 + 10 * pilot[who] + grade;
const wingmanSkill = (who, grade) => 4000 + 10 * wingman[who] + grade;
const wingmanGun = (who, grade, gun) => 5000 + 100 * wingman[who] + 10 * grade + gun;

// Skills of ships and of whole suits are actions, too. Equal skills have separate actions, because the same action can only be active once on a ship. This way, the skills add to each other, and to cards.
const shipSkills = { 1001: "lanternOath", 1002: "quickLoader", 1003: "sureAim", 1004: "ramPlate" };
const suitSkills = {
  2002: "thornCoat", 2003: "lastLight", 2061: "sureAim", 2062: "hotBarrels", 2063: "keelSweep", 2064: "hardenedHull", 2065: "lanternOath",
};

// Equipment comes in suits of four pieces. Each rarity has five types of suits: two for attack, two for defence, and one for both. A suit for attack and one for defence use different slots, so a player can wear both completely.
const equipmentParts = ["gun", "sight", "plate", "reactor", "engine", "coil", "radar", "charm"];
const [arming, shielding] = [["gun", "sight", "reactor", "radar"], ["plate", "engine", "coil", "charm"]];
const suitTypes = [arming, arming, shielding, shielding, ["gun", "plate", "engine", "radar"]];
const suitNames = {
  1: ["errand", "dockhand", "ferryman", "shipwright", "cabin"],
  2: ["nightwatch", "harpooner", "catfoot", "icebreaker", "smuggler"],
  3: ["stargazer", "lighthouse", "petrel", "lantern", "pathfinder"],
  6: ["firstStar", "thunderhead", "northernLights", "deepAnchor", "homePort"],
};
const equipmentRarities = Object.keys(suitNames).map(Number);

// Suits once had eight pieces. Each of them became two of these suits, whose pieces keep the old ids, because saved games hold them.
const oldNumbers = { dockhand: 1, shipwright: 1, nightwatch: 2, catfoot: 2, lighthouse: 3, lantern: 3 };

const equipmentSuits = equipmentRarities.flatMap(rare => suitNames[rare].map((name, i) => {
  const id = 10 * rare + i + 1;
  const number = 100 * (oldNumbers[name] ?? id);
  const pieces = suitTypes[i].map(part => {
    const place = equipmentParts.indexOf(part) + 1;
    return { id: 10000 + number + place, item: 61000 + number + place, place, part, name: `Equip_${name}_${part}`, icon: `${rare < 6 ? "equip" : "equipGold"}_${part}` };
  });
  return { id, name, rare, type: i + 1, pieces };
}));

// All pieces of a rarity in the order in which missions bring them: two suits that can be worn together, slot by slot, then the next ones.
const equipmentFinds = rare => {
  const suits = equipmentSuits.filter(suit => suit.rare === rare);
  const old = suits.filter(suit => suit.name in oldNumbers);
  const others = suits.filter(suit => !old.includes(suit));
  return [old, others.slice(0, 2), others.slice(2)].flatMap(pair => pair.flatMap(suit => suit.pieces).sort((one, other) => one.place - other.place));
};

// What a piece is worth depends on the place of its rarity in that list, not on its number: 6 comes right after 3.
const rarityStep = rare => equipmentRarities.indexOf(rare) + 1;
const equipmentTop = rare => 10 + 10 * rarityStep(rare);

// The season pass: the missions of each season, and its levels
const medalSeasons = [
  ["wins", "kills", "ships", "days"],
  ["wins", "bosses", "pilots", "rests"],
  ["wins", "kills", "wingmen", "days"],
  ["wins", "bosses", "slots", "rests"],
];
const medalLevels = range(1, 30);

// The ids of the steps in MoveActionRef. "leadingMoves" are steps that use one of the "leadingActions", so they have a row for each track, too.
const moveIds = Object.fromEntries([
  ...[0, 1, 2].flatMap(size => ["line", "block", "column", "vee", "pair", "port", "starboard", "ring", "open", "charge", "raid"].map(shape => shape + size)),
  "toFront", "toMiddle", "toBack", "sway", "drift", "shadow", "scatter", "cease", "dive", "longDive", "fall", "drop", "away", "leave",
  "left", "right", "snake", "loop", "pool", "hook", "hunt", "patrol", "weave", "restless", "pounce", "hover", "secondLook", "thirdLook",
  "salvo", "again", "onceMore", "bearing", "aim", "stoop", "watch", "straighten", "swirl", "spin", "tour", "train", "surge", "roam", "gather", "burst",
].map((name, i) => [name, i + 1]));
const leadingMoves = ["burst", "seedfall", "pollen", "hoist"];
const moves = namedOnTracks(moveIds, name => leadingMoves.includes(name));

// Each chapter has a file of its own, which calls this function. It gives the chapter's plans and steps of flight their numbers.
// Parts that are functions are only called by the tables that need them.
const chapters = [];
const chapter = ({ id, plans = {}, steps = {}, ...more }) => {
  chapters.push({ id, plans, steps: () => Object.entries(steps).map(([name, make]) => make(name)), ...more });
  // Shared scripts run in the order of their names, so another chapter may come after them. What they make out of all chapters therefore has to be a function.
  chapters.sort((one, other) => one.id - other.id);
  Object.assign(enemyIds, more.enemies);
  const known = Object.keys(plans).find(name => name in planIds);
  if (known)
    fail(`there is another plan '${known}'`);
  if (more.missions?.length > missionsInChapter)
    fail(`'${more.name}' has more than ${missionsInChapter} missions`);
  chapters.flatMap(({ plans }) => Object.keys(plans)).forEach((name, i) => planIds[name] = sharedPlans + 1 + i);
  if (Object.keys(planIds).length > mostPlans)
    fail(`there are more than ${mostPlans} plans, but teams have numbers for only so many`);
  Object.keys(steps).forEach((name, i) => moveIds[name] = 1000 * id + i);
};

// Chances are given in ten-thousandths.
const certain = 10000;

const trialStage = 300001;

// The mission on a harder track that opens the autopilot sooner than the campaign's own one
const autopilotSooner = 1109;

// The most boxes that the infinity mode gives in a day
const boxesOfDay = 9;

// A later track can have waves of its own: a mission's "second" and "third" have them by the wave's number, each as a list or as a function that makes it out of the first track's wave.
const wavesOn = (track, mission) => mission.waves.map((wave, i) => {
  const own = mission[track.name]?.[i + 1] ?? wave;
  return typeof own === "function" ? own(wave) : own;
});

// On later tracks the player destroys small enemies before they shoot. So there each of these teams comes ahead of the wave with its number, and there is something to dodge from the first seconds on.
const joined = teams => {
  const waves = Object.fromEntries(Object.entries(teams).map(([number, team]) => [number, wave => [team, 1.6, ...wave]]));
  return { second: waves, third: waves };
};

// Calls back for every mission of the campaign on each of its tracks.
const forMissions = make => chapters.flatMap(chapter => forTracks(track => chapter.missions.map((mission, i) =>
  make({ ...mission, waves: wavesOn(track, mission), id: chapter.id * 1000 + track.id + i + 1, chapter, track, position: i + 1, step: stepOf(chapter.id, i + 1, track) }))));
const hasBoss = ({ waves }) => waves.at(-1)[0].endsWith(" boss");

// What items cost in diamonds wherever the shop sells them. An item without a price here isn't sold for diamonds.
const crewPartPrice = 40;
const caseKeyPrice = 80;

// One call of the crew, for a letter or its price in diamonds, brings this many badges.
const badgesOfCall = 2;
const crewParts = [
  ...["lamplighter", "kestrel", "thistle", "anvil"].map(who => `${who}Plans`), ...wingmen.map(who => `${who}Pieces`), ...pilots.map(who => `${who}Badges`),
].map(name => item[name]);
const diamondPrices = {
  [item.letter]: 70,
  [item.signal]: 25,
  [item.spareCharge]: 20,
  [item.caseKey]: caseKeyPrice,
  [item.primedGuns]: 15,
  [item.repairFoam]: 15,
  [item.toolbox3]: 60,
  ...Object.fromEntries(crewParts.map(id => [id, crewPartPrice])),
};

// The price in gold of one item that helps in the next battle
const helpPrice = 800;

const diamondsFor = contents => contents.reduce((sum, id, i) => i % 2 ? sum : sum + contents[i + 1] * (diamondPrices[id] ?? fail(`item ${id} has no price in diamonds`)), 0);

// The store's price for a pack: two thirds of what its contents cost in diamonds.
const storePrice = contents => even(diamondsFor(contents) * 2 / 3);

// Products of the store, which other tables name by their numbers, from 1 to 999. Each is an item that takes effect once it is paid for: [ItemEffectEnum, its values].
const products = [];
const sellsFor = (id, price, ...effects) => {
  if (products.some(product => product.id === id))
    fail(`there are two products ${id}`);
  products.push({ id, price, effects });
  return id;
};
const sells = (id, contents, ...effects) => sellsFor(id, storePrice(contents), ...effects);
