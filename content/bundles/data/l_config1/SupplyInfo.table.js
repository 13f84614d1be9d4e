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

export const demands = {
  // The numbers of "SupplyType"
  id: must.oneOf(...range(1, 8), ...range(101, 108)),
  boxReward: must.pairs,
  exRewardPools: must.risingPairs,
};
