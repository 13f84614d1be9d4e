// The fields of the lucky wheel.

export const names = { RId: "STRItem" };

const wheelOf = row => row.RollGroup ?? 0;
export const demands = {
  RId: must.given,
  RWeight: (_, i, __, rows) => !rows.some(row => wheelOf(row) === wheelOf(rows[i]) && row.RWeight > 0) && "nothing on this wheel can be drawn",
};
