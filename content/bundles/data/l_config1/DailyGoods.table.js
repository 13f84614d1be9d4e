// What the daily shop can offer.

export const names = { sTRItemID: "STRItem" };

const video = 1003;
export const demands = { purchaseType: must.oneOf(item.gold, item.diamond, video) };
