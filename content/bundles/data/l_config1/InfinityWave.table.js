// The waves of the open-ended modes: whom each borrows, and how much stronger they get.

export const names = { overDrop: "STRItem" };

const early = 0, last = 1;
const bossEach = 5;
const isBoss = i => i % bossEach === bossEach - 1;
const borrowed = (difficult, i, chapters, { health, attack }, track = tracks[0]) => ({
  id: difficult * 10000 + i,
  difficult,
  hpImprove: round(health, 2),
  atkImprove: round(attack, 2),
  randomType: isBoss(i) ? last : early,
  enemyRate: chapters.map(id => track.id + (isBoss(i) ? 10 + id : id)),
});

// These ships grow by cards alone, so bosses have half of what they have in missions.
// A card before the first wave and every second one; a box after every second, and a better one from each boss. A whole run fills a day.
const infinity = infinityLevels.flatMap(({ id, chapters }) => infinityWaves.map(i => ({
  ...borrowed(id, i, chapters, { health: (isBoss(i) ? 0.5 : 1) * (1 + 0.06 * i), attack: 1 + 0.02 * i }),
  overBuff: i % 2 === 0 ? "1,1,1,2,2" : "",
  overDrop: isBoss(i) ? [i < 10 ? item.rareBox : item.ultraBox] : i % 3 === 1 ? [item.plainBox] : [],
})));

// Ten levels of the ladder share their waves.
const ladder = ladderLevels.filter(({ id }) => id % 10 === 1).flatMap(({ group, track }) =>
  ladderWaves.map(i => borrowed(group, i, chapters.map(({ id }) => id), { health: isBoss(i) ? bossHealth(i) : 1, attack: track.attack }, track)));

export default [...infinity, ...ladder];
