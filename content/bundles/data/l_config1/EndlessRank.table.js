// Bands of endless levels, each with a weekly reward and a leaderboard.

export const names = { levelSection: "EndlessLevel", icon: "picture", rewardLst: countsOf("STRItem") };

const width = 10;

export default range(1, endlessLevels.length / width).map(id => ({
  id,
  levelSection: [200001 + (id - 1) * width, 200000 + id * width],
  rewardLst: [item.diamond, 40 * id, item.core, id],
  icon: `endless_band${id}`,
}));
