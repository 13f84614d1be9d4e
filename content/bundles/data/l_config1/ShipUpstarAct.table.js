// Activities around raising a ship's stars.

export const names = { shipID: "ShipShowData", ShipIocn: "sprite", MissionIds: "UpstarActMission", Title: "text" };

/**
 * Each ship takes six missions in a row: a first id of 7 gives 7 to 12.
 */
export default Object.entries(featuredShips).map(([who, first], i) => ({
  id: i + 1, shipID: ship[who], ShipIocn: `ship_${who}`, Title: `Ship_${who}`, MissionIds: range(first, first + 5),
}));
