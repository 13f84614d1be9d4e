// What can be built into a ship's eight slots. Suits have bonuses of their own (SuitProp).

export const names = {
  name: "text",
  icon: "sprite",
  BuffID: "EquipmentBuff",
  mixConsume: countsOf("STRItem"),
  splitRwds: countsOf("STRItem"),
  suitPropID: "SuitProp",
};

// Health and attack are shares of what the equipment in all eight slots gives, and only these two grow with the level. All other amounts are tenths of a percent.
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
const worth = step => share.equipment * (5 / 3) ** (step - 1);

const propertiesOf = (part, step, rare) => Object.entries(parts[part]).map(([kind, amount]) =>
  gives(kind, kind === "health" ? healthOf(worth(step) * amount) : kind === "attack" ? attackOf(worth(step) * amount) : amount * step, rare));

// Kinds of extra properties, with three bands of values each.
const bands = (kind, amount) => ({ K: attribute[kind], W: 10, ERs: [60, 30, 10].map((W, i) => ({ W, nums: [amount * (i + 1), amount * (i + 2)] })) });
const extras = step => [bands("health", 40 * step), bands("attack", 4 * step), bands("criticalDamage", 5 * step)];

export default equipmentSuits.flatMap(({ id: suitPropID, rare: Rare, pieces }) => {
  const step = rarityStep(Rare);
  return pieces.map(({ id, name, icon, part, place }) => ({
    id,
    name,
    icon,
    part: place,
    Rare,
    BaseProperties: propertiesOf(part, step, Rare),
    ExtraRollPool: extras(step),
    mixConsume: [item.parts, 10 * step],
    splitRwds: [item.gold, 100 * step],
    suitPropID,
    Expgain: 50 * 3 ** (step - 1),
    Level: equipmentTop(Rare),
  }));
});
