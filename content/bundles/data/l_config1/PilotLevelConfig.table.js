// What each level of a pilot costs and adds, for pilots of each rarity.

const grades = [1, 1.1, 1.2];

export default grades.flatMap((grade, i) => range(1, pilotTop(pilotStars)).map(Level => ({
  id: (i + 1) * 10000 + Level,
  Level,
  Exp: even(50 * grade * levelStrength(Level) * 1.12 ** (Level - 1)),
  Hp: healthOf(share.pilot * grade * levelStrength(Level)),
  Attack: attackOf(share.pilot * grade * levelStrength(Level)),
})));
