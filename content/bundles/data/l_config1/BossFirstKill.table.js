// The rewards for the first win over each boss, in each degree of difficulty.

export const names = { bossID: "BossInfo", rewardLst: "STRItem" };

export default challengeDegrees.flatMap((degree, i) => challengeBosses().map(boss => ({
  id: boss.id + degree.id,
  bossID: boss.id,
  rewardLst: [`${item.diamond}-${25 * (i + 1)};${item.core}-${1 + i};${i ? item.thistlePlans : item.lamplighterPlans}-${Math.ceil(2.5 * (i + 1))}`],
})));
