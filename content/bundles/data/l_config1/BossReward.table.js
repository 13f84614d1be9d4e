// Rewards for winning several times. Each boss has a chain of rewards, and the last chain counts how many different bosses the player has beaten.

export const names = { bossID: "BossInfo", nextStepID: "BossReward", Description: "text", rewardLst: countsOf("STRItem") };

const ofOne = [1, 3, 6, 10, 20];
const different = [1, 3, 5, 7, challengeBosses().length];
const chain = (bossID, first, steps, rewards) => steps.map((count, i) => ({
  id: first + i,
  bossID,
  count,
  Description: bossID > 0 ? "BossReward_one" : "BossReward_all",
  nextStepID: i + 1 < steps.length ? first + i + 1 : -1,
  rewardLst: rewards(i + 1),
}));

const allBosses = -1;

export default [
  ...challengeBosses().flatMap((boss, i) => chain(boss.id, 101 + 100 * i, ofOne, step => [item.gold, 1000 * step, item.notes, 2 * step])),
  ...chain(allBosses, 1, different, step => [item.diamond, 20 * step, item.core, step]),
];
