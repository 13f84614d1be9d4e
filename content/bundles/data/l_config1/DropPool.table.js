// The pools from which the game draws rewards at random. The rows of a pool must stand together. If a pool is missing, the game draws from pool 1.

export const names = { itemid: "STRItem" };

const piecesOf = rare => equipmentFinds(rare).map(piece => [piece.item, 1, 10]);

// Each outcome is an item with its count and weight, or the number of another pool with its weight. The game then draws from that pool.
const pools = [
  [1, [[item.gold, 200, 60], [item.notes, 1, 40]]],

  // Salvage crates
  [11, [[helpPool, 50], [51, 20], [52, 20], [33, 10]]],
  [12, [[helpPool, 20], [51, 35], [52, 30], [33, 15]]],
  [13, [[31, 50], [32, 50]]],

  // Equipment by rarity, then the plans, pieces and badges that give ships, wingmen and pilots more stars
  [21, piecesOf(1)],
  [22, piecesOf(2)],
  [23, piecesOf(3)],
  [24, piecesOf(6)],
  [31, [[item.kestrelPlans, 2, 40], [item.lamplighterPlans, 2, 30], [item.thistlePlans, 2, 20], [item.anvilPlans, 1, 10]]],
  [32, [[item.bobbinPieces, 2, 40], [item.glimPieces, 2, 25], [item.spratPieces, 2, 25], [item.oldBellPieces, 1, 10]]],
  [33, pilots.map(who => [item[`${who}Badges`], 1, who === "moth" || who === "isolde" || who === "sol" ? 5 : 15])],

  // Boxes of the infinity mode. Each box gives one of these outcomes.
  [41, [[item.gold, 1500, 40], [item.notes, 3, 30], [item.alloy, 2, 10], [item.parts, 2, 10], [31, 5], [32, 5]]],
  [42, [[31, 30], [32, 30], [33, 30], [item.diamond, 15, 10]]],
  [43, [[31, 35], [32, 30], [33, 35]]],

  // Large supply boxes. The game draws from these pools once for each plan or piece in a box.
  [51, [[item.kestrelPlans, 1, 30], [item.lamplighterPlans, 1, 30], [item.thistlePlans, 1, 25], [item.anvilPlans, 1, 15]]],
  [52, [[item.bobbinPieces, 1, 30], [item.glimPieces, 1, 30], [item.spratPieces, 1, 25], [item.oldBellPieces, 1, 15]]],

  // Boxes of matches that were won
  [helpPool, [[item.primedGuns, 1, 40], [item.repairFoam, 1, 40], [item.spareCharge, 1, 20]]],
  [lightHelpPool, [[item.trickTin, 1, 40], [item.corkFenders, 1, 40], [item.spareShield, 1, 20]]],
  [findPool, [[item.notes, notesOfFind, 200], [item.bobbinPieces, 1, 30], [item.glimPieces, 1, 30], [item.spratPieces, 1, 25], [item.oldBellPieces, 1, 15]]],

  // Boxes of equipment, and the additional rewards after a certain number of boxes
  ...equipmentStages.map(stage => [stage.pool, Object.entries(stage.finds).map(([rare, weight]) => [equipmentPool(Number(rare)), weight])]),
  [oneKeyPool, [[item.caseKey, 1, 1]]],
  [twoKeysPool, [[item.caseKey, 2, 1]]],

  // Calls of the crew: badges of any pilot, badges of a pilot of the third class, and a whole pilot of the third class
  [81, pilots.map(who => [item[`${who}Badges`], badgesOfCall, pilotClass[who] === 3 ? 5 : 12])],
  [82, rarePilots.map(who => [item[`${who}Badges`], badgesOfCall, 1])],
  [83, rarePilots.map(who => [item[who], 1, 1])],

  // The event "ship call": the first pool is for usual calls. Every tenth call ("callsToPlans") draws from the pool of the ship, which always gives its plans.
  [91, [[item.echo, 3, 40], [item.primedGuns, 1, 25], [item.repairFoam, 1, 25], [item.spareCharge, 1, 10]]],
  ...calledShips.map((who, i) => [92 + i, [[item[`${who}Plans`], plansOfCall, 1]]]),

  // What exploring gives
  ...explorePools.map((outcomes, i) => [firstExplorePool + i, outcomes]),
];

const numbers = pools.map(([pool]) => pool);
numbers.forEach((pool, i) => numbers.indexOf(pool) < i && fail(`there are two pools ${pool}`));

// Each piece that a box gives adds to the box's luck; enough of it makes a piece of rarity 6 certain, see equipmentLuck.
const luckOf = Object.fromEntries(equipmentRarities.map(rare => [equipmentPool(rare), equipmentLuck[rare]]));

export default pools.sort(([one], [other]) => one - other).flatMap(([pool, outcomes]) => outcomes.map((outcome, i) => {
  const [itemid, itemnum, weight] = outcome.length === 3 ? outcome : [0, 0, outcome[1]];
  return { id: pool * 100 + i + 1, poolid: pool, jumpid: itemid ? 0 : outcome[0], itemid, itemnum, weight, LuckyPoint: luckOf[pool] };
}));
