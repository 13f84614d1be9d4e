// What else belongs to supply boxes.

export const names = { "BaseRewards.ItemKey": "STRItem", DropPool: "DropPool.poolid", SupplyDesc: "text", MissionLimit: "Mission", LuckyPool: "DropPool.poolid" };

export default [
  // Large boxes from the first one on: what a pool gives may come twice.
  { id: 2, DropPool: 52 },
  { id: 3, DropPool: 51 },
];
