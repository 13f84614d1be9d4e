// Offers that are paid with money.

export const names = { packName: "text", icon: "sprite", reward: countsOf("STRItem"), price: "text", unlockMission: "Mission" };
// The window has buttons for four offers, and three pages.
export const demands = { id: must.within(0, 3), packType: must.oneOf(0, 1, 2), reward: must.pairs };
