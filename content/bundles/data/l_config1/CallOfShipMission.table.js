// Missions of the activity that calls a ship.

export const names = { MissionDes: "text", Rewards: countsOf("STRItem"), jumpId: "JumpUICheck" };
export const demands = { id: must.count, Rewards: must.pairs };
