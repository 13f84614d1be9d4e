// Boxes for the activity of a day.

export const names = { boxImg: "sprite", boxReward: countsOf("STRItem"), LimitLevel: "Mission" };
export const demands = {
  boxKey: must.within(0, 3),
  boxReward: must.pairs,
  LimitLevel: (_, i, levels, rows) => i === 0 && range(0, 3).some(box => !rows.some(row => (row.boxKey ?? 0) === box && !row.LimitLevel)) && "should be 0 in one row of each boxKey",
};
