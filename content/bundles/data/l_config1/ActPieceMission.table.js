// The goals of the events for a single ship, see "shipWeeks" in events.shared.js.

export const names = { TaskDes: "text", Count: ["ShipShowData", null], Rewards: countsOf("STRItem"), JumpDes: "text" };
export const demands = {
  Type: must.oneOf(...Object.values(ShipMission)),
  Count: must.numbers(2),
  Rewards: must.pairs,
  JumpID: (way = []) => way.length === 0 && "should say where the button leads",
};

export default shipWeeks.flatMap(({ who, first, goals }) => goals.map((goal, i) => ({ id: first + i, ...shipGoal(who, goal, [item[`${who}Plans`], i < 2 ? 1 : 2]) })));
