// Rewards for missions, for those who bought the fund.

export const names = { rewards: countsOf("STRItem"), stageId: "Mission" };

export const demands = { id: must.count, rewards: must.numbers(6) };
