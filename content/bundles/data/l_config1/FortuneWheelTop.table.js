// Rewards for many turns of the lucky wheel.

export const names = { Rewards: countsOf("STRItem"), Background: "sprite", Title: "sprite *_LD", Text: "text", Pic: "picture" };
export const demands = {
  id: must.count,
  // A milestone without one could never be taken, and the cycle never end.
  Rewards: (rewards = [], i, _, rows) => rewards.length !== 2 * (rows[i].NeedCount ?? []).length && "should be a pair for each milestone of NeedCount",
};
