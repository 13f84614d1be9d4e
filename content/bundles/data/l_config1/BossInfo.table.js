// The bosses of the challenge.

export const names = { id: "Stage", bossName: "text", bossIcon: "sprite", bossAttr: "text", missionID: "Mission", RewardPreview: "STRItem" };

export default challengeBosses.map(({ id, name, mission }, i) => ({
  id,
  bossName: `Enemy_${name}`,
  bossIcon: `boss_${name}`,
  bossAttr: `Enemy_${name}_Des`,
  missionID: mission,
  w: 100,
  star: 2 + i,
  RewardPreview: challengeDegrees.map(() => [item.gold, item.core, item.alloy].map(id => `${id}-1`).join(";")),
}));
