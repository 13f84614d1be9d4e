// The shop of the activity that calls a ship.

export const names = { item: countsOf("STRItem"), Consume: countsOf("STRItem"), sprite: "sprite" };
export const demands = { id: must.count, item: must.pairs, Consume: must.numbers(2) };
