// The supply boxes of the shop.

export const names = {
  "BaseRewards.ItemKey": "STRItem",
  Extention: "SupplyInfoEx",
  purchaseType: "STRItem",
  updateId: "SupplyInfo",
  limitLevel: "Mission",
  tipId: "BoxRule",
  KeyId: "STRItem",
  exRewardPools: [null, "DropPool.poolid"],
};

const { None, ...boxes } = SupplyType;
export const demands = {
  id: must.oneOf(...Object.values(boxes)),
  boxReward: must.pairs,
  exRewardPools: must.risingPairs,
};

export default equipmentBoxRows;
