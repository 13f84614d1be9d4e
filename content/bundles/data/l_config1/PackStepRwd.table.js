// Rewards for the number of videos that the player has watched in a day, and for the total of all purchases, in diamonds.

export const names = { FinalRewardID: "PackStepRwd", reward: countsOf("STRItem") };

const track = row => row.switchtype ?? 0;

export const demands = { nextID: must.chain(track), switchtype: must.oneOf(0, 1), progress: must.rise(track), reward: must.pairs };

const steps = (first, switchtype, key, rows) => rows.map(([progress, ...reward], i) => ({
  id: first + i, nextID: i + 1 < rows.length ? first + i + 1 : -1, FinalRewardID: first + rows.length - 1, switchtype, key, progress, progressUSA: 100 * progress, reward,
}));

export default [
  ...steps(1, 0, "A_AD_Watch", [
    [2, item.primedGuns, 1],
    [4, item.diamond, 3],
    [6, item.repairFoam, 2],
    [8, item.spareCharge, 1],
    [10, item.diamond, 7, item.spareCharge, 1],
  ]),
  ...steps(11, 1, "", [
    [100, item.spareCharge, 2],
    [300, item.bobbinPieces, 2],
    [700, item.letter, 1],
    [1500, item.odaBadges, 3],
    [3000, item.anvilPlans, 5, item.letter, 1],
  ]),
];
