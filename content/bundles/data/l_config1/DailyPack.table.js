// Packs of a day.

export const names = { MissionId: "Mission", rewards: countsOf("STRItem"), unlockID: "Mission" };

// The player's progress chooses one of the rows of a pack.
const packOf = row => `${row.packType ?? 0} ${row.NumKey ?? 0}`;
export const demands = {
  // The saved counters of a pack have only this number in their keys.
  NumKey: (key, i, keys, rows) => keys.some((other, j) => other === key && packOf(rows[j]) !== packOf(rows[i])) && "another kind of pack already uses this NumKey",
  MissionId: must.rise(packOf),
  rewards: must.pairs,
};

export default [...dayPacks, ...weekPacks, ...packsForSale].map(pack => ({ Sort: pack.NumKey, ...pack }));
