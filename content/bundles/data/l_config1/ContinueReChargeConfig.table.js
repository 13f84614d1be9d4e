// Rewards for buying on several days.

export const names = { Rewards: countsOf("STRItem") };
export const demands = { Day: must.count, Rewards: must.pairs };

/**
 * The position sets the day, so a reward inserted in the middle moves all later ones back by a
 * day.
 */
export default [
  [item.primedGuns, 1],
  [item.repairFoam, 1],
  [item.bobbinPieces, 1],
  [item.spareCharge, 1],
  [item.kestrelPlans, 1],
  [item.spareCharge, 2],
  [item.letter, 1],
].map((Rewards, i) => ({ id: i + 1, Day: i + 1, Rewards }));
