// Rewards for buying on several days.

export const names = { Rewards: countsOf("STRItem") };
