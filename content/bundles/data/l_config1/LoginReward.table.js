// Rewards for logging in day after day.

export const names = { rewards: countsOf("STRItem") };

export const demands = {
  id: must.count,
  seriesId: (week, _, weeks) => !(week >= 1 && week <= weeks.length / 7 && weeks.filter(other => other === week).length === 7) && "should count the weeks from 1 on, with seven rows in each",
  rewards: must.numbers(2),
};

// The first week is for a player's first seven logins and never comes again. The last week repeats; each time it brings two plans and 35 diamonds.
const weeks = [
  [[item.spareCharge, 1], [item.thistle, 1], [item.diamond, 20], [item.primedGuns, 2], [item.letter, 1], [item.diamond, 30], [item.oldBell, 1]],
  [[item.primedGuns, 2], [item.diamond, 15], [item.repairFoam, 2], [item.spareCharge, 1], [item.diamond, 20], [item.spareCharge, 2], [item.oldBellPieces, 2]],
  [[item.repairFoam, 2], [item.diamond, 15], [item.primedGuns, 2], [item.spareCharge, 1], [item.diamond, 20], [item.spareCharge, 2], [item.thistlePlans, 2]],
];

export default weeks.flatMap((week, i) => week.map((rewards, day) => ({ id: i * week.length + day + 1, seriesId: i + 1, rewards })));
