// Boxes that events promise for later.

export const names = { desc: "text", npcId: "ExNPC", rewards: "DropPool.poolid" };

export default exploreWaits.map((row, i) => ({ id: i + 1, desc: "Explore_wait", ...row }));
