// What each level of a ship costs, and how much all levels up to it add.

export const names = { consume: countsOf("STRItem") };

// Rarer ships gain a little more from a level, and ask more for it.
const grades = [1, 1.03, 1.06, 1.1, 1.15];

// Ships reach this level in the campaign. Further levels cost more and more alloy, so that players still have levels to buy long after it.
const lastOfCampaign = 48;
const alloyFor = level => Math.floor((1 + Math.floor(level / 4)) * 1.08 ** Math.max(0, level - lastOfCampaign));

export default grades.flatMap((grade, i) => range(1, 120).map(level => ({
  id: (i + 1) * 10000 + level,
  rare: i + 1,
  level,
  consume: [item.gold, even(levelGold(share.shipLevels * grade, level) * dearer(level)), item.alloy, alloyFor(level)],
  addHP: healthOf(share.shipLevels * grade * (levelStrength(level) - 1)),
  addAttack: attackOf(share.shipLevels * grade * (levelStrength(level) - 1)),
})));
