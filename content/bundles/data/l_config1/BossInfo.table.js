// The bosses of the challenge.

export const names = { id: "Stage", bossName: "text", nameIcon: "picture", bossIcon: "sprite", bossAttr: "text", missionID: "Mission", RewardPreview: "STRItem" };

/**
 * The stars grow by one every second boss, from 2 for the first two up to 5 from the seventh on.
 * In RewardPreview, a reward that isn't certain has 0 as its least count.
 */
export default challengeBosses().map((boss, i) => ({
  id: boss.id,
  bossName: `Enemy_${boss.name}`,
  bossIcon: `boss_${boss.name}`,
  bossAttr: `Enemy_${boss.name}_Des`,
  missionID: boss.mission,
  w: 100,
  star: Math.min(5, 2 + Math.floor(i / 2)),
  RewardPreview: challengeDegrees.map(degree => challengeRewards(boss, degree).map(([id, count, chance]) => `${id}-${chance === certain ? count : 0}-${count}`).join(";")),
}));
