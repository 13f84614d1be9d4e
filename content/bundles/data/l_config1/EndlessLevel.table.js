// The levels of the endless lane.

export const names = { id: "Stage", levelAttribute: "text", shipIDLst: "ShipShowData", rewardLst: countsOf("STRItem") };

// For levels that end with a boss: the ships that the window recommends, because they beat it soonest.
const boss = { levelAttribute: "EndlessLevel_boss", shipIDLst: [ship.anvil, ship.thistle] };

export default endlessLevels.map(level => ({
  id: 200000 + level,
  levelAttribute: "EndlessLevel_text",
  ...hasBoss(firstTrack()[level - 1]) && boss,
  rewardLst: [item.gold, even(missionGold(level) / 2), item.notes, 1 + Math.floor(level / 5), ...level % 5 ? [] : [item.core, 1]],
}));
