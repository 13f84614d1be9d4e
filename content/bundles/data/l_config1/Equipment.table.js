// What can be built into a ship's eight slots. Suits have bonuses of their own (SuitProp).

export const names = {
  name: "text",
  icon: "sprite",
  BuffID: "EquipmentBuff",
  mixConsume: countsOf("STRItem"),
  splitRwds: countsOf("STRItem"),
  suitPropID: "SuitProp",
};

// Health and attack in parts of what all eight give; only they grow with the level. The rest are tenths of a percent.
const parts = {
  gun: { attack: 0.3 },
  sight: { attack: 0.15, critical: 4 },
  plate: { health: 0.35 },
  reactor: { attack: 0.2, health: 0.1 },
  engine: { health: 0.15, dodge: 3 },
  coil: { health: 0.2, defence: 4 },
  radar: { attack: 0.2, criticalDamage: 20 },
  charm: { attack: 0.15, health: 0.2 },
};

// Each rarity is worth two thirds more than the one below.
const worth = rare => share.equipment * (5 / 3) ** (rare - 1);

const propertiesOf = (part, rare) => Object.entries(parts[part]).map(([kind, amount]) =>
  gives(kind, kind === "health" ? healthOf(worth(rare) * amount) : kind === "attack" ? attackOf(worth(rare) * amount) : amount * rare, rare));

// Kinds of extra properties, with three bands of values each.
const bands = (kind, step) => ({ K: attribute[kind], W: 10, ERs: [60, 30, 10].map((W, i) => ({ W, nums: [step * (i + 1), step * (i + 2)] })) });
const extras = rare => [bands("health", 40 * rare), bands("attack", 4 * rare), bands("criticalDamage", 5 * rare)];

export default equipmentSuits.flatMap(suit => suit.pieces.map(({ id, name, icon, part, place }) => ({
  id,
  name,
  icon,
  part: place,
  Rare: suit.rare,
  BaseProperties: propertiesOf(part, suit.rare),
  ExtraRollPool: extras(suit.rare),
  mixConsume: [item.parts, 10 * suit.rare],
  splitRwds: [item.gold, 100 * suit.rare],
  suitPropID: suit.id,
  Expgain: 50 * 3 ** (suit.rare - 1),
  Level: equipmentTop(suit.rare),
})));
