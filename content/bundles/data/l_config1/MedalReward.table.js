// What each level of the season pass brings, to everybody and to those who have bought it. Every season has its own prize.

export const names = { rewardIDLst: countsOf("STRItem"), advancedRewardLst: countsOf("STRItem") };

export default medalSeasons.flatMap((_, i) => medalLevels.map(level => ({
  id: (i + 1) * 1000 + level,
  phase: i + 1,
  needLv: level,
  rewardIDLst: freeReward(level, seasonThings[i]),
  showWeight: level,
  advancedRewardLst: paidReward(level, seasonThings[i]),
})));
