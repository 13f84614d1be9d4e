// The bonuses for wearing two and four pieces of a suit. Some suits have a skill in place of the second bonus.

export const names = { equipType: "sprite liupai_*", propName: "text", buffID: "EquipmentBuff" };

// For each type of suit: the bonus for two pieces, and the one for all four, in tenths of a percent. These are the amounts for the first rarity, and each further rarity adds half of them.
const bonuses = [
  [["critical", 6], ["criticalDamage", 30]],
  [["attackPercent", 10], ["bosses", 6]],
  [["dodge", 4], ["healthPercent", 6]],
  [["healthPercent", 10], ["defence", 4]],
  [["healthPercent", 6], ["attackPercent", 6]],
];
const amountIn = (rare, amount) => amount * (rarityStep(rare) + 1) / 2;

const skills = { catfoot: 2002, lantern: 2003, firstStar: 2061, thunderhead: 2062, northernLights: 2063, deepAnchor: 2064, homePort: 2065 };

export default equipmentSuits.map(({ id, name, rare, type }) => {
  const [two, four] = bonuses[type - 1].map(([kind, amount]) => gives(kind, amountIn(rare, amount), rare));
  return { id, equipType: type, propName: `Suit_${name}`, propEffect2: two, ...skills[name] ? { buffID: skills[name] } : { propEffect4: four } };
});
