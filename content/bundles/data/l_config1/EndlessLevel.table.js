// The levels of the endless challenge.

export const names = { id: "Stage", levelAttribute: "text", shipIDLst: "ShipShowData", rewardLst: countsOf("STRItem") };

export default endlessLevels.map(level => ({
  id: 200000 + level,
  levelAttribute: "EndlessLevel_text",
  rewardLst: [item.gold, even(missionGold(level) / 2), item.notes, 1 + Math.floor(level / 5), ...level % 5 ? [] : [item.core, 1]],
}));
