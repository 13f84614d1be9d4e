// Rewards for a new version of the game.

export const names = { Des: "text", rewards: countsOf("STRItem"), trans: countsOf("STRItem") };

export const demands = { rewards: must.pairs, trans: must.groups(4) };
