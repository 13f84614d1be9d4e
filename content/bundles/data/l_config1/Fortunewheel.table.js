// The fields of the lucky wheel.

export const names = { RId: "STRItem" };

const wheelOf = row => row.RollGroup ?? 0;
export const demands = {
  RId: must.given,
  RWeight: (_, i, __, rows) => !rows.some(row => wheelOf(row) === wheelOf(rows[i]) && row.RWeight > 0) && "nothing on this wheel can be drawn",
};

// Five in ten turns bring a plan, a piece or a badge, and a turn three diamonds, each in the mean. Like goes not beside like.
const fields = [
  [item.primedGuns, 1, 14], [item.lamplighterPlans, 2, 10], [item.diamond, 5, 30], [item.repairFoam, 1, 14],
  [item.letter, 1, 5], [item.spareCharge, 1, 11], [item.glimPieces, 2, 10], [item.diamond, 25, 6],
];

export default fields.map(([RId, RNum, RWeight], i) => ({ id: i + 1, RId, RNum, RWeight, RIndex: i + 1 }));
