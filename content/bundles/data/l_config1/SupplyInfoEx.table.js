// What else belongs to supply boxes.

export const names = { "BaseRewards.ItemKey": "STRItem", DropPool: "DropPool.poolid", SupplyDesc: "text", MissionLimit: "Mission", LuckyPool: "DropPool.poolid" };

export default equipmentStages.map(stage => ({
  id: stage.id, DropPool: stage.pool, SupplyDesc: stage.text, TimeLimit: stage.boxes ?? 0, MissionLimit: stage.mission ?? 0, LuckyValue: stage.luck, LuckyPool: equipmentPool(6),
}));
