// Rewards for the points of the first seven days.

export const names = { Rewards: countsOf("STRItem") };

export const demands = { id: must.count, Score: must.rise(), Rewards: must.pairs };
