// Rewards for many turns of the lucky wheel.

export const names = { Rewards: countsOf("STRItem"), Background: "sprite", Title: "sprite *_LD", Text: "text" };
