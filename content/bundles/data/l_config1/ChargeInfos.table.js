// Offers that are paid with money.

export const names = { packName: "text", icon: "sprite", reward: countsOf("STRItem"), price: "text", unlockMission: "Mission" };
export const demands = { reward: must.pairs };
