// What the honour shop sells for renown, four goods for each of its places. A day of exploring brings 300.

export const names = { sTRItemID: "STRItem", purchaseType: "STRItem", MissionId: "Mission" };
export const demands = { sTRItemID: must.given, goodsNum: must.given, goodsPrice: must.within(100, 1000), goodsType: must.within(1, 6) };

const partPrice = 300;
const growthGoesOn = 3010;

const places = [
  ["kestrelPlans", "lamplighterPlans", "thistlePlans", "anvilPlans"].map(name => [name, 1, partPrice]),
  ["bobbinPieces", "glimPieces", "spratPieces", "oldBellPieces"].map(name => [name, 1, partPrice]),
  ["wickBadges", "odaBadges", "tamsinBadges", "isoldeBadges"].map(name => [name, 1, partPrice]),
  [["masterKey", 1, 120], ["smallCrate", 1, 150], ["crate", 1, 200], ["largeCrate", 1, 450]],
  [["primedGuns", 3, 100], ["repairFoam", 3, 100], ["spareCharge", 2, 100], ["spareShield", 2, 100]],
  // A player who has won all missions needs seals to get stronger, so the shop nearly always has them then.
  [["lectures", 1, 300], ["manual", 2, 100], ["letter", 1, 1000], ["seal", 2, 300, { MissionId: growthGoesOn, goodsWeight: 100 }]],
];

export default places.flatMap((goods, place) => goods.map(([name, goodsNum, goodsPrice, more], i) => ({
  id: 100 * (place + 1) + i + 1, sTRItemID: item[name], goodsNum, goodsWeight: 10, goodsPrice, goodsType: place + 1, purchaseType: item.renown, minVideo: 1, ...more,
})));
