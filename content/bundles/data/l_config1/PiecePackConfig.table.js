// Packs of the store for ship parts.

export const names = { Title: "text", Rewards: countsOf("STRItem") };

export const demands = { id: must.count, Rewards: must.pairs };

export default pieceStore.packs;
