// The boxes on every fifth endless level.

export const names = { id: "EndlessLevel", rewardLst: countsOf("STRItem") };

export default endlessLevels.filter(level => level % 5 === 0).map(level => ({ id: 200000 + level, rewardLst: [item.diamond, 20, item.notes, 3 * level / 5] }));
