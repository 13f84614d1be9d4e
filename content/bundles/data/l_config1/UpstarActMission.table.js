// Tasks of the activities around a ship's stars.

export const names = { TaskDes: "text", Count: ["ShipShowData", null], Rewards: countsOf("STRItem"), JumpDes: "text" };

// Numbers of "ShipMission" and "UIEnum"
const own = 0, star = 1, level = 2;
const hangar = 2, starScreen = 7;

const tasks = [[own, 1], [level, 10], [star, 2], [level, 20], [star, 3], [star, 4]];
const texts = ["ShipTask_own", "ShipTask_star", "ShipTask_level"];

export default Object.entries(featuredShips).flatMap(([who, first]) => tasks.map(([Type, goal], i) => ({
  id: first + i,
  TaskDes: texts[Type],
  Type,
  Count: [ship[who], goal],
  Rewards: [item.core, 1 + i, item.notes, 5 * (i + 1)],
  JumpID: [Type === star ? starScreen : hangar],
  JumpDes: "ShipTask_go",
})));
