// Packs of a day.

export const names = { MissionId: "Mission", rewards: countsOf("STRItem"), unlockID: "Mission" };

// The player's progress chooses one of the rows of a pack.
const packOf = row => `${row.packType ?? 0} ${row.NumKey ?? 0}`;
export const demands = { MissionId: must.rise(packOf), rewards: must.pairs };
