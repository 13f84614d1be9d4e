// All activities, with their times and conditions.

export const names = { ActDes: "text", Icon: "sprite" };

// What ActParam looks like, by the numbers of "ActType"
const ids = "\\d+(-\\d+)*";
const params = {
  100: `\\d+;\\d+;[^;]+;[^;]+;${ids};${ids}`,
  101: Array(5).fill(ids).join(";"),
  102: ids,
};

// The keys of "DetermineKey" that also tell when an activity ends and closes, and how many values that takes
const timeValues = { 71: 2, 72: 3, 73: 3, 74: 3 };

export const demands = {
  ActType: must.oneOf(100, 101, 102),
  ActParam: (param = "", i, _, rows) => !new RegExp(`^${params[rows[i].ActType]}$`).test(param) && "should have all fields of its ActType",
  ActTime: time => time?.Key in timeValues && time.values?.length !== timeValues[time.Key] && `should have ${timeValues[time.Key]} values`,
};
