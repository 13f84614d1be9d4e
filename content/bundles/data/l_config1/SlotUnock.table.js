// What opens the ship's slots.

export const names = { missionID: "Mission" };

const openedBy = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1009];

// Missions open the first three slots so early that nobody would pay diamonds for them.
export default openedBy.map((missionID, i) => ({ id: i + 1, missionID, unlockDiamond: i < 3 ? 0 : 20 * i }));
