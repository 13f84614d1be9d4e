// What packs for a limited time can hold.

export const names = { packDetail: countsOf("STRItem"), minLimit: "Mission", maxLimit: "Mission" };

export const demands = {
  id: (id, i) => i === 0 && id !== 1 && "should be 1 in the first row, which the game uses when it can draw no other",
  packDetail: must.pairs,
};

const [forDiamonds, free, forVideo] = [1, 2, 3];
const gift = (purchaseType, packWeight, packDetail) => ({ purchaseType, packWeight, packDetail, price: purchaseType === forDiamonds ? storePrice(packDetail) : 0, minLimit: -1, maxLimit: -1 });

// Two gifts come a day. Of those for a video only the last one, a plan, makes the player stronger for good, so it comes about every tenth time.
export default [
  gift(free, 40, [item.repairFoam, 1]),
  gift(free, 40, [item.primedGuns, 1]),
  ...["kestrelPlans", "lamplighterPlans", "bobbinPieces", "glimPieces", "wickBadges", "boBadges"].map(name => gift(forDiamonds, 40, [item[name], 2, item.spareCharge, 1])),
  gift(forVideo, 40, [item.repairFoam, 2, item.primedGuns, 1]),
  gift(forVideo, 40, [item.spareCharge, 1]),
  gift(forVideo, 10, [item.kestrelPlans, 1]),
].map((row, i) => ({ id: i + 1, ...row }));
