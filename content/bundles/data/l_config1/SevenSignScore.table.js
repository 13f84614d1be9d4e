// Rewards for the points of the first seven days.

export const names = { Rewards: countsOf("STRItem") };

// The bar has eight places.
export const demands = { id: must.both(must.count, must.within(1, 8)), Score: must.rise(), Rewards: must.pairs };
