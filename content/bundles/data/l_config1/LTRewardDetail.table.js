// What packs for a limited time can hold.

export const names = { packDetail: countsOf("STRItem"), minLimit: "Mission", maxLimit: "Mission" };

export const demands = { packDetail: must.pairs };
