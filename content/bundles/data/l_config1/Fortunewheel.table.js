// The fields of the lucky wheel.

export const names = { RId: "STRItem" };

const wheelOf = row => row.RollGroup ?? 0;
export const demands = {
  RId: must.given,
  RWeight: (_, i, __, rows) => !rows.some(row => wheelOf(row) === wheelOf(rows[i]) && row.RWeight > 0) && "at least one row of this wheel needs an RWeight above 0",
};

// On average ten turns bring five plans, pieces or badges and thirty diamonds. Prizes of the same kind don't stand side by side.
const fields = [
  [item.primedGuns, 1, 14], [item.lamplighterPlans, 2, 10], [item.diamond, 5, 30], [item.repairFoam, 1, 14],
  [item.letter, 1, 5], [item.spareCharge, 1, 11], [item.glimPieces, 2, 10], [item.diamond, 25, 6],
];

export default fields.map(([RId, RNum, RWeight], i) => ({ id: i + 1, RId, RNum, RWeight, RIndex: i + 1 }));
