// What each level of the medal pass brings, to everybody and to those who have bought it. Every season has its own prize.

export const names = { rewardIDLst: countsOf("STRItem"), advancedRewardLst: countsOf("STRItem") };

const prizes = [item.anvilPlans, item.isoldeBadges, item.oldBellPieces, item.mothBadges];

const forAll = level => level % 5 === 0 ? [item.diamond, 20] : level % 2 ? [item.gold, 500 * level] : [item.notes, Math.ceil(level / 3)];
const forOwners = (level, prize) => level % 10 === 0 ? [prize, 10] : level % 5 === 0 ? [item.core, 2] : level % 2 ? [item.notes, 3] : [item.diamond, 15];

export default medalSeasons.flatMap((_, i) => medalLevels.map(level => ({
  id: (i + 1) * 1000 + level,
  phase: i + 1,
  needLv: level,
  rewardIDLst: forAll(level),
  showWeight: level % 10 === 0 ? level : 0,
  advancedRewardLst: forOwners(level, prizes[i]),
})));
