// Missions of the activity that calls a ship.

// The ids of JumpUICheck are the numbers of "UIEnum" plus 1, too.
export const names = { MissionDes: "text", Rewards: countsOf("STRItem"), jumpId: "JumpUICheck" };
export const demands = { id: must.count, Rewards: must.pairs };
