// What can be built into a ship's eight slots. A whole suit has a bonus of its own (SuitProp).

export const names = {
  name: "text",
  icon: "sprite",
  BuffID: "EquipmentBuff",
  mixConsume: countsOf("STRItem"),
  splitRwds: countsOf("STRItem"),
  suitPropID: "SuitProp",
};

// Numbers of "EquipmentEnum"; health and attack grow with the level, the rest are tenths of a percent and stay.
const health = 1, attack = 11, defence = 42, dodge = 43, critical = 44, criticalDamage = 51;
const gives = {
  gun: [[attack, 12]],
  sight: [[attack, 6], [critical, 10]],
  plate: [[health, 120]],
  reactor: [[attack, 9], [health, 40]],
  engine: [[health, 50], [dodge, 8]],
  coil: [[health, 80], [defence, 10]],
  radar: [[attack, 7], [criticalDamage, 40]],
  charm: [[attack, 5], [health, 60]],
};

// Each rarity is worth half as much again as the one below.
const worth = rare => 1.5 ** (rare - 1);

export default equipmentSuits.flatMap(suit => equipmentParts.map((part, i) => ({
  id: equipmentOf(suit.id, i + 1),
  name: `Equip_${suit.name}_${part}`,
  icon: `equip_${part}`,
  part: i + 1,
  Rare: suit.rare,
  BaseProperties: gives[part].map(([Key, value]) => ({ Key, Value: round(value * worth(suit.rare)), Rare: suit.rare })),
  mixConsume: [item.parts, 10 * suit.rare],
  splitRwds: [item.parts, 6 * suit.rare],
  suitPropID: suit.id,
  Expgain: 50 * 3 ** (suit.rare - 1),
  Level: 20 + 10 * suit.rare,
})));
