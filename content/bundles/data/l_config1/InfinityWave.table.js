// The waves of the open-ended modes: the stages from which each borrows its enemies, and how much stronger they are.

export const names = { overDrop: "STRItem" };

const early = 0, last = 1;
const borrowed = (difficult, i, chapters, { health, attack }, track = tracks[0]) => ({
  id: difficult * 10000 + i,
  difficult,
  hpImprove: round(health, 2),
  atkImprove: round(attack, 2),
  randomType: isBoss(i) ? last : early,
  enemyRate: chapters.map(id => track.id + (isBoss(i) ? 10 + id : id)),
});

// After each boss of the infinity mode, enemies have the guns of the next track. No boss comes twice.
const bossAt = i => Math.floor(i / bossEach);
const trackAt = i => tracks[bossAt(i)] ?? tracks.at(-1);
const poolsOf = ({ bosses, chapters }, i) => (isBoss(i) ? [bosses[bossAt(i)].mission] : chapters).map(number => borrowedStage(trackAt(i), number));

// Bosses give the good boxes, and later bosses more of them: two in the first difficulty, and one more in each that follows. Up to five plain boxes fill the rest of the day's limit.
const mostPlain = 5;
const goodBoxes = ({ id }) => id + 1;
const goodAt = (level, i) => isBoss(i) ? Math.floor((goodBoxes(level) + bossAt(i)) / level.bosses.length) : 0;
const plainWaves = level => infinityWaves.filter(i => isBoss(i) ? goodAt(level, i) === 0 : i % 3 === 1).slice(0, Math.min(mostPlain, boxesOfDay - goodBoxes(level)));
const boxesAt = (level, i) => plainWaves(level).includes(i) ? [item.plainBox] : Array(goodAt(level, i)).fill(i < 10 ? item.rareBox : item.ultraBox);

// In this mode ships only get stronger by cards, which nearly double guns and hull in the end. Bosses have two fifths of the health that they have in missions, because other enemies come with them.
// Before the first wave and every second one comes an offer of three cards: one for the guns, one for the hull, and another.
const infinity = infinityLevels().flatMap(level => infinityWaves.map(i => ({
  ...borrowed(level.id, i, level.chapters, { health: (isBoss(i) ? 0.4 : 1) * (1 + 0.03 * i) * (1 + 0.055 * i), attack: (1 + 0.02 * i) * (1 + 0.04 * i) }, trackAt(i)),
  enemyRate: poolsOf(level, i),
  overBuff: i % 2 === 0 ? "1,1,2" : "",
  overDrop: boxesAt(level, i),
})));

// Every ten levels of the ladder have the same waves.
const ladder = ladderLevels.filter(({ id }) => id % 10 === 1).flatMap(({ group, track }) =>
  ladderWaves.map(i => borrowed(group, i, chapters.map(({ id }) => id), { health: isBoss(i) ? bossHealth(i) : 1, attack: track.attack }, track)));

// In matches, the game multiplies the health of enemies by the attack of the players. The attack of a new ship counts as 2 there, so the health is halved here. All ships have three times the health of a new ship in matches, so enemies hit three times as hard.
// No wave of a match has a boss, because the fight against it would take the whole match.
const usualLevel = i => Math.min(10, 1 + 0.75 * i);
const ofMatches = matches.flatMap(({ group }) => matchWaves.map(i => ({
  id: group * 10000 + i,
  difficult: group,
  hpImprove: round(firepower(usualLevel(i)) / 2, 2),
  atkImprove: 3,
  randomType: early,
  enemyRate: [Math.min(3, 1 + Math.floor(i / 4))],
})));

export default [...infinity, ...ladder, ...ofMatches];
