// Boxes from events that the player can only open after a waiting time.

export const names = { desc: "text", npcId: "ExNPC", rewards: "DropPool.poolid" };

export default exploreWaits.map(row => ({ desc: "Explore_wait", ...row }));
