// Rewards for time spent in the game.

export const names = { LimitMission: "Mission", boxReward: countsOf("STRItem"), activityDes: "text" };

const slot = row => row.boxKey ?? 0;

// Slot by slot: later rows for a slot are for players who have come further.
export const demands = {
  boxKey: must.stepFrom(0),
  // 0 stands for no mission in other tables, but here nobody would see the row.
  LimitMission: (mission = 0) => mission <= 0 && "should be a mission",
  activity: (time = 0, i, _, rows) => rows.some(row => slot(row) < slot(rows[i]) && (row.activity ?? 0) >= time) && "should be more than in the slots before",
  weight: must.within(0, 100),
  boxReward: must.pairs,
};
