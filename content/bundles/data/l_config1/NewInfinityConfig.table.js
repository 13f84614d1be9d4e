// The levels of the ladder.

export const names = { Rewards: countsOf("STRItem"), TargetMission: "Mission", sprite: "sprite *_1" };

// The pictures of the levels, by their type
const planets = ["ladder_reef", "ladder_lanterns", "ladder_deep"];

export default ladderLevels.map(({ id, stage, step, group }) => ({
  id,
  type: 1 + (id - 1) % 3,
  belong: Math.floor((id - 1) / 10),
  // The card of a level has room for four rewards.
  Rewards: [item.gold, even(missionGold(step) / 2), item.notes, 2 + Math.floor(step / 6), ...id % 5 ? [] : [item.core, 1], item.seal, 1],
  TargetMission: stage,
  MissionDif: group,
  Power: even(powerOf(step)),
  sprite: planets[(id - 1) % 3],
}));
