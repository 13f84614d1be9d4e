// The prizes of the wheel for daily tasks. On average, every second turn brings a plan, a piece or a badge.

export const names = { RId: "STRItem" };
export const demands = { id: must.count };

const fields = [
  [item.kestrelPlans, 1, 15],
  [item.primedGuns, 2, 14],
  [item.bobbinPieces, 1, 15],
  [item.diamond, 10, 8],
  [item.wickBadges, 1, 15],
  [item.repairFoam, 2, 14],
  [item.lamplighterPlans, 1, 5],
  [item.spareCharge, 2, 14],
];

export default fields.map(([RId, RNum, RWeight], i) => ({ id: i + 1, RId, RNum, RWeight, RIndex: i }));
