// Values of the day that are set back at a time.

export const demands = {
  Type: must.oneOf(0, 1),
  TimerCount: (time, i, _, rows) => !rows[i].Type && !(time && time.TimerWeek <= 7 && time.TimerHour < 24 && time.TimerMinute < 60 && time.TimerSecond < 60) && "should be a time of the day",
};
