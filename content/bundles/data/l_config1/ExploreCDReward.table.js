// Boxes that events promise for later.

export const names = { desc: "text", npcId: "ExNPC", rewards: "DropPool.poolid" };

export default exploreWaits.map(row => ({ desc: "Explore_wait", ...row }));
