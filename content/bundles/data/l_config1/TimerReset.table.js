// Values of the day that are set back at a time.

const latest = { TimerWeek: 7, TimerHour: 23, TimerMinute: 59, TimerSecond: 59 };

export const demands = {
  Type: must.oneOf(0, 1),
  TimerCount: (time = {}) => Object.entries(latest).some(([part, most]) => must.within(0, most)(time[part])) && "should be a time of the day",
  CompareKey: (countdown = "", i, _, rows) => rows[i].Type === 1 && !countdown && "should name the countdown",
};
