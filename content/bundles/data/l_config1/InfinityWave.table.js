// The waves of the open-ended modes: whom each borrows, and how much stronger they get.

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

// Behind each boss of the infinity mode come the guns of the next track, and no boss comes twice.
const bossAt = i => Math.floor(i / bossEach);
const trackAt = i => tracks[bossAt(i)] ?? tracks.at(-1);
const poolsOf = ({ bosses, chapters }, i) => (isBoss(i) ? [bosses[bossAt(i)].mission] : chapters).map(number => borrowedStage(trackAt(i), number));

// Good boxes come from bosses, the more the later: two in the first difficulty, and one more in each. Five plain ones at most fill what a day has room for.
const mostPlain = 5;
const goodBoxes = ({ id }) => id + 1;
const goodAt = (level, i) => isBoss(i) ? Math.floor((goodBoxes(level) + bossAt(i)) / level.bosses.length) : 0;
const plainWaves = level => infinityWaves.filter(i => isBoss(i) ? goodAt(level, i) === 0 : i % 3 === 1).slice(0, Math.min(mostPlain, boxesOfDay - goodBoxes(level)));
const boxesAt = (level, i) => plainWaves(level).includes(i) ? [item.plainBox] : Array(goodAt(level, i)).fill(i < 10 ? item.rareBox : item.ultraBox);

// These ships grow by cards alone, which make guns and hull nearly twice as strong in the end. Bosses have two fifths of what they have in missions, for they come with others.
// Before the first wave and every second one comes an offer of three cards: one for the guns, one for the hull, and another.
const infinity = infinityLevels().flatMap(level => infinityWaves.map(i => ({
  ...borrowed(level.id, i, level.chapters, { health: (isBoss(i) ? 0.4 : 1) * (1 + 0.03 * i) * (1 + 0.055 * i), attack: (1 + 0.02 * i) * (1 + 0.04 * i) }, trackAt(i)),
  enemyRate: poolsOf(level, i),
  overBuff: i % 2 === 0 ? "1,1,2" : "",
  overDrop: boxesAt(level, i),
})));

// Ten levels of the ladder share their waves.
const ladder = ladderLevels.filter(({ id }) => id % 10 === 1).flatMap(({ group, track }) =>
  ladderWaves.map(i => borrowed(group, i, chapters.map(({ id }) => id), { health: isBoss(i) ? bossHealth(i) : 1, attack: track.attack }, track)));

// Enemies of a match are as tough as both players' attack, of which the first ship's counts as 2; and all ships there have three times that one's health. A boss would take the whole time.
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
