// Boxes of equipment. Only these boxes bring pieces of rarity 6, so the chances here decide how soon players get such pieces; README.md explains the amounts.

// "finds" says how many of a thousand pieces have each rarity. A later stage begins after a number of boxes, or once a mission is won.
const equipmentBoxes = {
  [SupplyType.EquipmentBoxSmall]: {
    stages: [
      { finds: { 1: 600, 2: 300, 3: 95, 6: 5 } },
      { boxes: 100, mission: 3001, text: "EquipmentBox_moreBlue", finds: { 1: 400, 2: 400, 3: 193, 6: 7 } },
      { boxes: 250, mission: 3010, text: "EquipmentBox_moreOrange", finds: { 1: 250, 2: 400, 3: 340, 6: 10 } },
    ],
    luck: 100,
  },
  [SupplyType.EquipmentBoxMiddle]: {
    stages: [
      { finds: { 2: 500, 3: 420, 6: 80 } },
      { boxes: 50, mission: 3001, text: "EquipmentBox_moreBlue", finds: { 2: 300, 3: 620, 6: 80 } },
      { boxes: 150, mission: 3010, text: "EquipmentBox_moreOrange", finds: { 2: 150, 3: 750, 6: 100 } },
    ],
    luck: 20,
  },
};

// Each rarity has a pool in DropPool with its pieces, and each box has a pool that chooses the rarity. "luck" is the number of pieces of other rarities after which a piece of rarity 6 is certain.
const equipmentPool = rare => 20 + rarityStep(rare);
const equipmentLuck = { 1: 1, 2: 1, 3: 1, 6: -1 };
const [oneKeyPool, twoKeysPool] = [108, 109];

const equipmentStages = Object.entries(equipmentBoxes).flatMap(([box, { stages, luck }]) => stages.map((stage, i) => ({ ...stage, luck, box: Number(box), id: 10 * box + i + 1, pool: Number(box) + 10 * (i + 1) })));
const stagesOf = box => equipmentStages.filter(stage => stage.box === box).map(stage => stage.id);

// Additional rewards after every so many boxes: tool cases bring keys for treasure cases, and treasure cases bring a piece of rarity 6.
const everySo = (count, most, pool) => range(1, most / count).flatMap(i => [i * count, pool]);
const equipmentBoxRows = [
  {
    id: SupplyType.EquipmentBoxSmall, Count: "EBPBoxCountSmall", consume: 30, adReward: 1, freeCount: 5, freeCD: 10,
    exRewardPools: [10, oneKeyPool, ...everySo(25, 1000, twoKeysPool)],
  },
  {
    id: SupplyType.EquipmentBoxMiddle, Count: "EBPBoxCountMiddle", consume: caseKeyPrice, DiamondConsumeTen: 9 * caseKeyPrice, KeyId: item.caseKey,
    exRewardPools: [10, equipmentPool(6), ...everySo(25, 1000, equipmentPool(6))],
  },
].map(row => ({ ...row, Extention: stagesOf(row.id), purchaseType: item.diamond, boxReward: [1, 1], limitLevel: 2010 }));
