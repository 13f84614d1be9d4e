// The ranks of the battles between players, from the lowest to the highest.

export const names = { Name: "text", Icon: "sprite", Rewards: "STRItem", SupplyBox: "STRItem" };

const scores = [0, 1000, 1200, 1400, 1700, 2000];
const endless = 1000000;

// A season begins where everybody once began, with half of what was won since.
const start = 1000;
const boxes = [item.smallCrate, item.smallCrate, item.crate, item.crate, item.largeCrate, item.largeCrate];

export default scores.map((score, i) => ({
  id: i + 1,
  Name: `Rank_${i + 1}`,
  Icon: `MatchRank${i + 1}`,
  ScoreSection: [score, scores[i + 1] ?? endless],
  Rewards: `${item.diamond}_${40 * (i + 1)};${item.core}_${i + 1}`,
  SettleScore: start + Math.max(0, score - start) / 2,
  SupplyBox: `${boxes[i]}`,
  // Mostly robots of one's own strength, and sometimes one above
  Matchs: [Math.min(i + 1, 5), 80, Math.min(i + 2, 5), 20],
}));
