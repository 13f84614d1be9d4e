// Packs with plans of ships.

export const names = { Title: "text", Rewards: countsOf("STRItem") };

export const demands = { Rewards: must.pairs };
