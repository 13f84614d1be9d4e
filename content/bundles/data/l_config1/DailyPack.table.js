// Packs of a day.

export const names = { MissionId: "Mission", rewards: countsOf("STRItem"), unlockID: "Mission" };
