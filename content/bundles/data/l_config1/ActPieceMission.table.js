// Missions of the piece activity.

export const names = { TaskDes: "text", Count: ["ShipShowData", null], Rewards: countsOf("STRItem"), JumpDes: "text" };
export const demands = {
  Type: must.oneOf(...Object.values(ShipMission)),
  Count: must.numbers(2),
  Rewards: must.pairs,
  JumpID: (way = []) => way.length === 0 && "should say where the button leads",
};
