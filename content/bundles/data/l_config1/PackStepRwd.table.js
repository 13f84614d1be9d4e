// Packs that are bought one after another.

export const names = { FinalRewardID: "PackStepRwd", reward: countsOf("STRItem") };

const track = row => row.switchtype ?? 0;

export const demands = { nextID: must.chain(track), switchtype: must.oneOf(0, 1), progress: must.rise(track), reward: must.pairs };
