// Boxes of equipment. Nothing else holds rarity 6, so the chances here say how soon a player wears it; README.md has the sums.

// How many of a thousand finds are of each rarity, and from when on: after so many boxes, or once a mission is won.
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

// The lotteries of equipment by rarity, and those of the boxes, which lead there. After so many finds of other rarities as "luck" says one of rarity 6 is certain.
const equipmentPool = rare => 20 + rarityStep(rare);
const equipmentLuck = { 1: 1, 2: 1, 3: 1, 6: -1 };
const [oneKeyPool, twoKeysPool] = [108, 109];

const equipmentStages = Object.entries(equipmentBoxes).flatMap(([box, { stages, luck }]) => stages.map((stage, i) => ({ ...stage, luck, box: Number(box), id: 10 * box + i + 1, pool: Number(box) + 10 * (i + 1) })));
const stagesOf = box => equipmentStages.filter(stage => stage.box === box).map(stage => stage.id);

// Tool cases bring keys to treasure cases, and those a piece of rarity 6.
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
