// What opens the ship's slots.

export const names = { missionID: "Mission" };

const openedBy = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1009];

// The first three come too soon to be worth diamonds.
export default openedBy.map((missionID, i) => ({ id: i + 1, missionID, unlockDiamond: i < 3 ? 0 : 20 * i }));
