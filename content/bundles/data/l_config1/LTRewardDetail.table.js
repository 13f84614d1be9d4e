// What packs for a limited time can hold.

export const names = { packDetail: countsOf("STRItem"), minLimit: "Mission", maxLimit: "Mission" };

export const demands = {
  id: (id, i) => i === 0 && id !== 1 && "should be 1 in the first row, which stands in where nothing can be drawn",
  packDetail: must.pairs,
};
