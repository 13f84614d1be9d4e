// Rewards for many turns of the lucky wheel.

export const names = { RollGroup: "Fortunewheel.RollGroup", Rewards: countsOf("STRItem"), Background: "sprite", Title: "sprite *_LD", Text: "text", Pic: "picture" };
export const demands = {
  id: must.count,
  // A cycle ends when all of its milestones are taken.
  NeedCount: (counts = []) => counts.length === 0 && "should have at least one milestone",
  Rewards: (rewards = [], i, _, rows) => rewards.length !== 2 * (rows[i].NeedCount ?? []).length && "should be an item and its count for each milestone of NeedCount",
};

// The last reward of a cycle is for the ship or wingman that needs the most parts to grow.
const cycles = [["lamplighterPlans", "glimPieces", "thistlePlans"], ["kestrelPlans", "spratPieces", "anvilPlans"], ["thistlePlans", "bobbinPieces", "oldBellPieces"]];

export default cycles.map((things, i) => ({ id: i + 1, NeedCount: [10, 25, 50], Rewards: [10, 15, 25].flatMap((count, step) => [item[things[step]], count]) }));
