// What the season pass and the pass fund bring, and the products that open their paid tracks. README.md explains the amounts.

// What each season gives besides help for battles: its prize on every fifth level of the paid track, "between" on the other odd levels, and "common" on the free track.
const seasonThings = [
  { prize: item.anvilPlans, between: item.lamplighterPlans, common: item.kestrelPlans },
  { prize: item.isoldeBadges, between: item.odaBadges, common: item.wickBadges },
  { prize: item.oldBellPieces, between: item.glimPieces, common: item.bobbinPieces },
  { prize: item.mothBadges, between: item.tamsinBadges, common: item.boBadges },
];

const helpOfLevel = level => [[item.primedGuns, item.repairFoam, item.spareCharge][level % 3], 1];
const freeReward = (level, { common }) => level % 5 === 0 ? [item.diamond, 20] : level % 5 === 3 ? [common, 1] : helpOfLevel(level);
const paidReward = (level, { prize, between }) => level % 10 === 0 ? [prize, 4] : level % 5 === 0 ? [prize, 2] : level % 2 ? [between, 1] : helpOfLevel(level + 1);

// Every fifth mission, with its rewards for everybody and on the two paid tracks
const fundRows = [
  [1005, [item.diamond, 20], [item.lamplighterPlans, 3], [item.thistlePlans, 5]],
  [1010, [item.kestrelPlans, 1], [item.odaBadges, 3], [item.isoldeBadges, 7]],
  [2005, [item.diamond, 20], [item.glimPieces, 4], [item.oldBellPieces, 7]],
  [2010, [item.wickBadges, 1], [item.lamplighterPlans, 4], [item.thistlePlans, 8]],
  [3005, [item.diamond, 20], [item.tamsinBadges, 4], [item.mothBadges, 8]],
  [3010, [item.bobbinPieces, 1], [item.spratPieces, 4], [item.anvilPlans, 10]],
];

// The first product opens the paid track of the season pass, for the current season. The other two open the tracks of the pass fund.
sellsFor(300, 800);
sellsFor(301, 600, [ItemEffectEnum.AlterData2, "OpenPassFundM", 1]);
sellsFor(302, 1200, [ItemEffectEnum.AlterData2, "OpenPassFundL", 1]);
