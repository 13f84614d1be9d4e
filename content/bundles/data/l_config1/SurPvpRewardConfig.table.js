// The rewards for the number of survival matches that a player wins in a week.

export const names = { Rewards: countsOf("STRItem") };
export const demands = { NeedTimes: must.rise(), Rewards: must.pairs };

const wins = 1;

export default [
  [1, [item.trickTin, 1]], [2, [item.notes, 3]], [4, [item.spareShield, 1]], [6, [item.gold, 3000]], [8, [item.corkFenders, 2]], [10, [item.diamond, 30]],
].map(([NeedTimes, Rewards], i) => ({ id: i + 1, type: wins, NeedTimes, Rewards }));
