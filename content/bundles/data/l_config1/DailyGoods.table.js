// What the daily shop can offer.

export const names = { sTRItemID: "STRItem" };
