// Rewards for logging in day after day.

export const names = { rewards: countsOf("STRItem") };

export const demands = {
  id: must.count,
  seriesId: (week, _, weeks) => !(week >= 1 && week <= weeks.length / 7 && weeks.filter(other => other === week).length === 7) && "should count the weeks from 1 on, with seven rows in each",
  rewards: must.numbers(2),
};
