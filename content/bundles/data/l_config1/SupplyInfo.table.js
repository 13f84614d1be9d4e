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

// Small boxes have items for the next battle. Large ones have four plans or pieces. In every tenth large box, one of these is replaced by ten of the same kind.
const chance = (ItemKey, ItemNum, ItemWeight) => ({ ItemKey, ItemNum, ItemWeight });
const tenOf = names => names.map((name, i) => chance(item[name], 10, i < 3 ? 30 : 10));
const large = { purchaseType: item.diamond, consume: 5 * crewPartPrice, DiamondConsumeTen: 45 * crewPartPrice, boxReward: [4, 1], boxUpdate: 10, limitLevel: 1005 };

export default [
  {
    id: SupplyType.Free, Count: "SupplyCountSmall", BaseRewards: [chance(item.primedGuns, 1, 45), chance(item.repairFoam, 1, 45), chance(item.spareCharge, 1, 10)],
    boxReward: [1, 1], adReward: 1, limitLevel: 1005, freeCount: 5, freeCD: 10, tipId: 1,
  },
  { id: SupplyType.Advanced, Count: "SupplyCountMiddle", Extention: [2], ...large, updateId: SupplyType.SpecialAdvanced, tipId: 2 },
  { id: SupplyType.Ultimate, Count: "SupplyCountLarge", Extention: [3], ...large, updateId: SupplyType.SpecialUltimate, tipId: 3 },
  { id: SupplyType.SpecialAdvanced, BaseRewards: tenOf(wingmen.map(who => `${who}Pieces`)) },
  { id: SupplyType.SpecialUltimate, BaseRewards: tenOf(["kestrel", "lamplighter", "thistle", "anvil"].map(who => `${who}Plans`)) },
  ...equipmentBoxRows,
];
