// All activities, with their times and conditions.

export const names = { ActDes: "text", Icon: "sprite" };

// What ActParam looks like
const ids = "\\d+(-\\d+)*";
const params = {
  [ActType.Piece]: `\\d+;\\d+;[^;]+;[^;]+;${ids};${ids}`,
  [ActType.CallOfShip]: Array(5).fill(ids).join(";"),
  [ActType.ShipUpstar]: ids,
};

// The keys that also tell when an activity ends and closes, and how many values that takes
const timeValues = {
  [DetermineKey.Act_TimeCheck1]: 2, [DetermineKey.Act_TimeCheck2]: 3, [DetermineKey.Act_TimeCheck3]: 3, [DetermineKey.Act_TimeCheck4]: 3,
};

export const demands = {
  ActType: must.oneOf(...Object.values(ActType)),
  ActParam: (param = "", i, _, rows) => !new RegExp(`^${params[rows[i].ActType]}$`).test(param) && "should have all fields of its ActType",
  ActTime: time => time?.Key in timeValues && time.values?.length !== timeValues[time.Key] && `should have ${timeValues[time.Key]} values`,
};
