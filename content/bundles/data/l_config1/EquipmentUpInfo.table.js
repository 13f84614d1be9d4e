// What a level of equipment asks for and what all levels so far add to its attack and health, in hundredths of a percent.

const inLevel = 600;

export default equipmentRarities.flatMap(rare => range(1, equipmentTop(rare)).map(level => ({
  id: rare + level * 100,
  Level: level,
  Rare: rare,
  Exp: even(40 * rarityStep(rare) * 1.12 ** (level - 1)),
  Effect1: inLevel * level,
  Effect2: inLevel * level,
})));
