// All activities, with their times and conditions.

export const names = { ActDes: "text", Icon: "sprite", "ActDetermine:62.values": "Mission", "ActDetermine:31.values": "ShipShowData" };

// The format of ActParam for each type of activity
const ids = "\\d+(-\\d+)*";
const params = {
  [ActType.Piece]: `\\d+;\\d+;[^;]+;[^;]+;${ids};${ids}`,
  [ActType.CallOfShip]: Array(5).fill(ids).join(";"),
  [ActType.ShipUpstar]: ids,
};

// The keys that can be used in ActTime, and how many values each needs. Only these keys also tell when the activity ends.
const timeValues = {
  [DetermineKey.Act_TimeCheck1]: 2, [DetermineKey.Act_TimeCheck2]: 3, [DetermineKey.Act_TimeCheck3]: 3, [DetermineKey.Act_TimeCheck4]: 3,
};

export const demands = {
  ActType: must.oneOf(...Object.values(ActType)),
  ActParam: (param = "", i, _, rows) => !new RegExp(`^${params[rows[i].ActType]}$`).test(param) && "should have all fields of its ActType",
  ActTime: time => time?.Key in timeValues && time.values?.length !== timeValues[time.Key] && `should have ${timeValues[time.Key]} values`,
};

const when = (Key, ...values) => ({ Key, values: values.map(String) });
const won = mission => when(DetermineKey.Act_IsPassLevel, mission);
const upTo = count => range(1, count).join("-");

// OnlineParameters.json lists which of these activities run.
export default [
  // The event lasts from Friday to Sunday. On Monday, players can only spend what they still have.
  {
    id: 2, ActType: ActType.CallOfShip, ActDes: "Event_call", Icon: ["item_signal"],
    ActParam: [calledShips.length, callPacks.length, 5, 5, Object.keys(featuredShips).length].map(upTo).join(";"),
    ActTime: when(DetermineKey.Act_TimeCheck3, 5, 8, 9), ActDetermine: [won(2006)],
  },

  // Each ship that the player owns has this event once.
  ...shipWeeks.map(({ who, event, first, goals, offers }) => ({
    id: event, ActType: ActType.Piece, ActDes: `Ship_${who}`, Icon: [`ship_${who}`],
    ActParam: [ship[who], 0, `Ships/${who[0].toUpperCase()}${who.slice(1)}`, `Ship_${who}`, range(first, first + goals.length - 1).join("-"), range(first, first + offers.length - 1).join("-")].join(";"),
    ActTime: when(DetermineKey.Act_TimeCheck1, 7, 8),
    ActDetermine: [won(2010), when(DetermineKey.OwnShip, ship[who]), when(DetermineKey.Equal, `<PA_ActTime-${event}>`, 0)],
  })),

  // The event comes early each month, until the player has taken all its rewards.
  {
    id: 21, ActType: ActType.ShipUpstar, ActDes: "Event_stars", Icon: ["icon_xingxing3"], ActParam: upTo(Object.keys(featuredShips).length),
    ActTime: when(DetermineKey.Act_TimeCheck4, 1, 8, 10), ActDetermine: [won(2008)],
  },
];
