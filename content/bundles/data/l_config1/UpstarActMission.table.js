// Tasks of the activities around a ship's stars.

export const names = { TaskDes: "text", Count: ["ShipShowData", null], Rewards: countsOf("STRItem"), JumpDes: "text" };

const { Own, Star, Level } = ShipMission;

const tasks = [[Own, 1], [Level, 10], [Star, 2], [Level, 20], [Star, 3], [Star, 4]];
const texts = { [Own]: "ShipTask_own", [Star]: "ShipTask_star", [Level]: "ShipTask_level" };

export default Object.entries(featuredShips).flatMap(([who, first]) => tasks.map(([Type, goal], i) => ({
  id: first + i,
  TaskDes: texts[Type],
  Type,
  Count: [ship[who], goal],
  Rewards: [item.core, 1 + i, item.notes, 5 * (i + 1)],
  JumpID: [Type === Star ? UIEnum.ShipUpStarUI : UIEnum.ShipCustomUI],
  JumpDes: "ShipTask_go",
})));
