// What each level of equipment costs, and how much all levels up to it add to the attack and health of the equipment, in hundredths of a percent.

const inLevel = 600;

export default equipmentRarities.flatMap(rare => range(1, equipmentTop(rare)).map(level => ({
  id: rare + level * 100,
  Level: level,
  Rare: rare,
  Exp: even(40 * rarityStep(rare) * 1.12 ** (level - 1)),
  Effect1: inLevel * level,
  Effect2: inLevel * level,
})));
