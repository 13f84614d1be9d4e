// What the daily shop can offer.

export const names = { sTRItemID: "STRItem" };

const video = 1003;
const strip = 1;
export const demands = {
  sTRItemID: must.given,
  purchaseType: must.oneOf(item.gold, item.diamond, video),
  goodsType: (place = 0, i, _, rows) => rows[i].belongTo === strip && place < 1 && "should be a place in the strip, from 1 on",
};

// Goods of the day, of three types: for gold, for diamonds, and one that is free
const [forGold, forDiamonds, free] = [1, 2, 3];
const always = { minLimit: -1, maxLimit: -1 };
const everyday = [...["kestrel", "lamplighter", "thistle"].map(who => `${who}Plans`), ...["bobbin", "glim", "sprat"].map(who => `${who}Pieces`), ...["wick", "bo", "oda", "tamsin", "fennel"].map(who => `${who}Badges`)];
const finest = ["anvilPlans", "oldBellPieces", "isoldeBadges", "mothBadges", "solBadges"];

// Each item costs the gold of two missions. Later missions pay more, so every five missions have rows with a new price.
const halves = chapters.flatMap(chapter => [1, 1 + missionsInChapter / 2].map(first => ({ first: chapter.id * 1000 + first, step: stepOf(chapter.id, first + 2, tracks[0]) })));
const sold = halves.flatMap(({ first, step }, half) => everyday.map((name, i) => ({
  id: 100 * (half + 1) + i,
  sTRItemID: item[name],
  goodsNum: 1,
  goodsType: forGold,
  purchaseType: item.gold,
  goodsPrice: even(2 * missionGold(step)),
  minLimit: half ? first : 0,
  maxLimit: halves[half + 1] ? halves[half + 1].first - 1 : -1,
})));

// Gold that the shop sells for a video or for diamonds. Players who have watched many videos get more, because they need more by then. Paying for the goods of the day with gold that was bought for diamonds hardly saves any diamonds.
const gold = [0, 100, 500].flatMap((watched, i, all) => [[video, 500], [item.diamond, 1000, 20], [item.diamond, 5000, 100]].map(([purchaseType, amount, goodsPrice], place) => ({
  id: 2001 + 10 * place + i,
  sTRItemID: item.gold,
  goodsNum: amount * [1, 2, 5][i],
  goodsType: place + 1,
  belongTo: strip,
  purchaseType,
  goodsPrice,
  minVideo: watched,
  maxVideo: all[i + 1] ? all[i + 1] - 1 : -1,
})));

export default [
  ...sold,
  ...finest.map((name, i) => ({ id: 1001 + i, sTRItemID: item[name], goodsNum: 2, goodsType: forDiamonds, purchaseType: item.diamond, goodsPrice: diamondsFor([item[name], 2]), ...always })),
  ...["primedGuns", "repairFoam", "spareCharge"].map((name, i) => ({ id: 1011 + i, sTRItemID: item[name], goodsNum: 1, goodsType: free, purchaseType: video, ...always })),
  ...gold.sort((one, other) => one.goodsType - other.goodsType),
].map(row => ({ discount: 10, goodsWeight: 1, ...row }));
