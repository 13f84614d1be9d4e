// What else belongs to supply boxes.

export const names = { "BaseRewards.ItemKey": "STRItem", DropPool: "DropPool.poolid", SupplyDesc: "text", MissionLimit: "Mission", LuckyPool: "DropPool.poolid" };
