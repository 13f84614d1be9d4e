// What else belongs to supply boxes.

export const names = { "BaseRewards.ItemKey": "STRItem", DropPool: "DropPool.poolid", SupplyDesc: "text", MissionLimit: "Mission", LuckyPool: "DropPool.poolid", id: "BoxRule" };

export default [
  // Large boxes draw from a pool from the first box on, because a pool can give the same thing twice.
  { id: 2, DropPool: 52 },
  { id: 3, DropPool: 51 },
  ...equipmentStages.map(stage => ({
    id: stage.id, DropPool: stage.pool, SupplyDesc: stage.text, TimeLimit: stage.boxes ?? 0, MissionLimit: stage.mission ?? 0, LuckyValue: stage.luck, LuckyPool: equipmentPool(6),
  })),
];
