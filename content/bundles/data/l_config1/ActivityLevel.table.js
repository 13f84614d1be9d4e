// The boxes that players open with points from daily tasks, and the wheel after the last box. README.md explains the amounts.

export const names = { boxImg: "sprite", boxReward: countsOf("STRItem"), LimitLevel: "Mission" };
export const demands = {
  boxKey: must.within(0, 3),
  boxReward: must.pairs,
  LimitLevel: (_, i, levels, rows) => i === 0 && range(0, 3).some(box => !rows.some(row => (row.boxKey ?? 0) === box && !row.LimitLevel)) && "each boxKey from 0 to 3 needs a row whose LimitLevel is 0",
};

const boxes = [[item.diamond, 1, item.primedGuns, 1], [item.diamond, 2, item.repairFoam, 1], [item.diamond, 2, item.spareCharge, 1]];

// Once the season pass is open, the boxes also hold points for it.
const passPoints = [5, 5, 6];
const passOpens = 1010;

const box = (id, boxKey, more) => ({ id, boxKey, activity: 25 * (boxKey + 1), boxImg: "item_parcel", ...more });

export default [
  ...boxes.map((boxReward, i) => box(i + 1, i, { boxReward })),
  box(4, 3, { boxImg: "WheelLantern" }),
  ...boxes.map((boxReward, i) => box(i + 5, i, { boxReward: [...boxReward, item.medalPoints, passPoints[i]], LimitLevel: passOpens })),
];
