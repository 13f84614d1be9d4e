// The packs of the shop: what they hold, and which products of the store sell them. README.md explains the amounts.

// These packs are free once a day, and a second time for a video.
const dayPacks = [
  { NumKey: 1, rewards: [item.diamond, 2, item.primedGuns, 1] },
  { NumKey: 2, rewards: [item.repairFoam, 1] },
  { NumKey: 3, rewards: [item.spareCharge, 1] },
].map(pack => ({ id: 100 + pack.NumKey, packType: 0, buyLimitCount: 2, ...pack }));

// Each of these packs costs five videos. The player can watch two of them a day.
const weekPacks = [
  { NumKey: 11, rewards: [item.kestrelPlans, 2] },
  { NumKey: 12, rewards: [item.wickBadges, 2] },
].map(pack => ({ id: 100 + pack.NumKey, packType: 1, price: 5, buyLimitCount: 1, dailyLeftCount: 2, ...pack }));

// Each of these packs can be bought once a day. From the third chapter on, the first pack has rarer plans.
const packsForSale = [
  { product: 1, NumKey: 21, rewards: [item.kestrelPlans, 5, item.spareCharge, 3] },
  { product: 2, NumKey: 21, MissionId: 3001, rewards: [item.anvilPlans, 5, item.spareCharge, 3] },
  { product: 3, NumKey: 22, rewards: [item.bobbinPieces, 5, item.spareCharge, 3] },
  { product: 4, NumKey: 23, unlockID: 3001, rewards: [item.odaBadges, 5, item.spareCharge, 3] },
].map(({ product, ...pack }) => {
  const id = 200 + product;
  return { id, packType: 2, purchaseType: sells(product, pack.rewards, [ItemEffectEnum.AddDailyPack, id]), price: 1, buyLimitCount: 1, discount: 3, ...pack };
});

// What each day of the platinum privilege brings
const privilegeDays = 14;
const privilegeRewards = [item.lamplighterPlans, 1, item.spareCharge, 1];
const privilege = sells(5, privilegeRewards.map((part, i) => i % 2 ? part * privilegeDays : part));
