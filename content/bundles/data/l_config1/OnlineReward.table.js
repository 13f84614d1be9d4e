// Rewards for time spent in the game.

export const names = { LimitMission: "Mission", boxReward: countsOf("STRItem"), activityDes: "text" };

// Slot by slot: later rows for a slot are for players who have come further.
export const demands = {
  boxKey: must.stepFrom(0),
  activity: (time, i, times, rows) => i > 0 && rows[i].boxKey > rows[i - 1].boxKey && time <= times[i - 1] && "should be more than in the slot before",
  weight: must.within(0, 100),
  boxReward: must.pairs,
};
