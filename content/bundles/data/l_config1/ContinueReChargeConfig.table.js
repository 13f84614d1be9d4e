// Rewards for buying on several days.

export const names = { Rewards: countsOf("STRItem") };
export const demands = { Day: must.count, Rewards: must.pairs };
