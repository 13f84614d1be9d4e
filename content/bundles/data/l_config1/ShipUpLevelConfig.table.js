// What a level costs and what all levels so far have added. Two levels keep up with one mission.

export const names = { consume: countsOf("STRItem") };

// Rarer ships gain more from a level, and ask more for it.
const grades = [1, 1.12, 1.25, 1.4, 1.6];

export default grades.flatMap((grade, i) => range(1, 120).map(level => ({
  id: (i + 1) * 10000 + level,
  rare: i + 1,
  level,
  consume: [item.gold, even(levelGold(level) * grade), item.alloy, 1 + Math.floor(level / 4)],
  addHP: round(firstShip.health * grade * (levelStrength(level) - 1)),
  addAttack: round(firstShip.attack * grade * (levelStrength(level) - 1)),
})));
