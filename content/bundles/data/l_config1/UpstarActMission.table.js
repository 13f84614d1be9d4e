// Tasks of the activities around a ship's stars.

export const names = { TaskDes: "text", Count: ["ShipShowData", null], Rewards: countsOf("STRItem"), JumpDes: "text" };

// Each task only pays once. So the goals are high: most of them are still ahead of the player when the event first comes.
const { Own, Star, Level } = ShipMission;
const tasks = [[Own, 1], [Star, 2], [Level, 30], [Star, 4], [Level, 48], [Star, 6]];

export default Object.entries(featuredShips).flatMap(([who, first]) =>
  tasks.map((task, i) => ({ id: first + i, ...shipGoal(who, task, [item[`${who}Plans`], 1 + Math.floor(i / 2)]) })));
