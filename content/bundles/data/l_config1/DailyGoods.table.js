// What the daily shop can offer.

export const names = { sTRItemID: "STRItem" };

const video = 1003;
const strip = 1;
export const demands = {
  sTRItemID: must.given,
  purchaseType: must.oneOf(item.gold, item.diamond, video),
  goodsType: (place = 0, i, _, rows) => rows[i].belongTo === strip && place < 1 && "should be a place in the strip, from 1 on",
};
