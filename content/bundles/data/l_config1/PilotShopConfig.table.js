// Packs of the pilots' store.

export const names = { Title: "text", Rewards: countsOf("STRItem") };

export const demands = { id: must.count, Rewards: must.pairs };

export default pilotStore.packs;
