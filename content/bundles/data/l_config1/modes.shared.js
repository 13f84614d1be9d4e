// The battles beside the campaign: which enemies they borrow from it, how hard they are, and what they pay.

// The first track's missions in their order
const firstTrack = () => chapters.flatMap(chapter => chapter.missions.map((mission, i) => ({ ...mission, chapter, id: chapter.id * 1000 + i + 1, step: stepOf(chapter.id, i + 1, tracks[0]) })));

// Every boss that ends a mission can be fought again in the challenge.
const bossIds = named({
  foreman: 100001, motherCrane: 100002, dredger: 100003, pruner: 100004, bellglass: 100005, centuryBloom: 100006, maestro: 100007, orrery: 100008, meridian: 100009,
});
const challengeBosses = () => firstTrack().filter(hasBoss).map(({ id, step, waves }) => {
  const name = waves.at(-1)[0].split(" ")[0];
  return { id: bossIds[name], name, mission: id, step };
});
// In each degree of difficulty, bosses have the guns of another track.
const challengeDegrees = [{ id: 0, factor: 1 }, { id: 10000, factor: 1.6 }, { id: 20000, factor: 2.5 }].map((degree, i) => ({ ...degree, track: tracks[i] }));

// What a boss of the challenge pays: each item with its count and chance. A day has four fights, and a video doubles each: in the highest degree they bring nearly two cores and the gold of two missions.
const challengeRewards = ({ step }, { factor }) => [
  [item.gold, even(missionGold(step) * factor / 10), certain],
  [item.core, 1, 800 * factor],
  [item.notes, Math.max(1, Math.round(factor * (1 + step / 10) / 2.5)), certain],
];

const endlessLevels = range(1, 30);

// Returns the track whose guns the enemies have at a level of the endless lane or the ladder. "second" and "third" are the levels from which on these tracks are used.
const trackFrom = (second, third, level) => tracks[level < second ? 0 : level < third ? 1 : 2];

// Each level of these modes is opened by a mission, and is as hard as this mission.
const openedAt = [1007, 1010, 2004, 2007, 2010, 3004, 3007, 3010];
const levelsOf = first => openedAt.map((mission, i) => ({ ...firstTrack().find(({ id }) => id === mission), id: first + i + 1, level: i + 1, lock: mission }));
const goldLevels = () => levelsOf(210000);
const dodgeLevels = () => levelsOf(220000);

const mazeLevels = () => levelsOf(230000);

// Each maze is an enemy that does no harm. A run draws three mazes out of eight, and every three levels have another eight.
const mazes = range(1, 24).map(id => ({ enemy: 8000 + id, team: 900000 + id, Prefab: `Maze${id}` }));
const mazesOf = ({ level }) => mazes.slice(8 * Math.floor((level - 1) / 3)).slice(0, 8);

// The difficulties of the infinity mode, each for players at the given step of the campaign. Each has four bosses, and begins with the second boss of the difficulty before.
const infinityLevels = () => [10, 16, 22, 28, 34, 40].map((step, i) => ({
  id: i + 1, stage: 170001 + i, step, chapters: range(1, Math.min(3, 1 + Math.floor(i / 2))), bosses: challengeBosses().slice(i, i + 4),
}));
const infinityWaves = range(0, 19);

// In modes that draw their waves at random, every fifth wave has a boss.
const bossEach = 5;
const isBoss = i => i % bossEach === bossEach - 1;

// The ladder goes on where the campaign's first track has ended.
const ladderLevels = range(1, 60).map(id => ({ id, stage: 190000 + id, step: 29 + 0.58 * (id - 1), group: 11 + Math.floor((id - 1) / 10), track: trackFrom(21, 41, id) }));
const ladderWaves = range(0, 4);

// From level 11 on, every ten levels have a rule: a trick of survival matches, which the game plays on the player again and again. After the last rule, the first one comes again.
const ladderRules = ["shortNet", "jammedGuns", "harbourFog", "heavySwell", "thinHull"];
const ladderRule = trick => action[trick] + 10;
const rulesOf = ({ id }) => id > 10 ? [ladderRule(ladderRules[(Math.floor((id - 1) / 10) - 1) % ladderRules.length])] : [];

const isOfBoss = wave => wave[0].endsWith(" boss");

// Returns the waves that end even if the player's ship doesn't shoot, as in some of these modes. Waves with a boss or a peddler would never end there.
const passing = ({ waves }) => waves.filter(wave => !isOfBoss(wave) && !wave.some(entry => `${entry}`.startsWith("peddler")));

// An endless level has waves from the missions that are won by then, from the first to the latest, and at its end the last wave of the mission with the level's number. Its third wave brings an offer.
// The first three missions are left out, because they are for beginners. The lane opens after the eighth.
const [firstOfLane, lastBeforeLane] = [3, 8];
const wavesOfLane = (level, track) => {
  const missions = forMissions(mission => mission).filter(mission => mission.track === track);
  const won = missions.slice(firstOfLane, Math.max(level, lastBeforeLane));
  const mixed = range(0, 6).map(i => {
    const waves = passing({ waves: won[Math.floor((i + level % 7 / 7) * won.length / 7)].waves.slice(1, -1) });
    return [...i === 2 ? ["peddler snake", 1] : [], ...waves[(level + i) % waves.length]];
  });
  return [...mixed, missions[level - 1].waves.at(-1)];
};

// The infinity mode takes its waves from stages that are not battles themselves. For each chapter, one stage has its later waves, and each boss has a stage. Further teams ("escorts") come between the teams of a wave, so that there are always bullets on the field.
const borrowedStage = (track, number) => 175000 + track.id + number;
const escorted = ({ large, small }, wave, i) => [large[i % large.length], 1.6, ...wave.slice(0, -1), small, 1, wave.at(-1)];
const escortedBoss = ({ small }, name) => [small, 1.6, `${name} boss`, 5, small, 5, small];
const borrowedStages = track => chapters.flatMap(({ id, missions, escorts }) => [
  { number: id, waves: missions.slice(firstOfLane).flatMap(passing).map((wave, i) => escorted(escorts, wave, i)) },
  ...challengeBosses().filter(({ mission }) => Math.floor(mission / 1000) === id).map(({ name, mission }) => ({ number: mission, waves: [escortedBoss(escorts, name)] })),
]).map(({ number, waves }) => ({ id: borrowedStage(track, number), track, waves, more: { SceneName: "", dropinfos: [], dropEffects: [], Vibe: [] } }));

// The battles of all modes that have waves: their place and waves, the track if it isn't the first, further columns of the row, and the enemies' strength. EnemyTeam has a row for each team that they name.
const modeStages = () => {
  const missions = firstTrack();
  // These battles draw their waves by chance. Here they only have their place, and the wave that comes if a draw finds none.
  const drawn = (id, place, waves, more) => ({ id, place, waves: waves.map(() => missions[0].waves[1]), more: { Vibe: waves.map(i => isBoss(i) ? 1 : 0), ...more } });
  return [
    // A battle of the challenge is only the boss. It has no pickups, because collecting them would cost the player time.
    ...challengeBosses().flatMap(({ id, name }) => challengeDegrees.map(degree => ({ id: id + degree.id, place: "Deep", track: degree.track, waves: [[`${name} boss`]], more: { dropinfos: [], dropEffects: [] } }))),
    // In the endless lane, the ship begins with its third weapon level, so the enemies have more health by the same factor.
    ...endlessLevels.map(level => {
      const track = trackFrom(10, 20, level);
      return { id: 200000 + level, place: missions[level - 1].place, waves: wavesOfLane(level, track), track, strength: { ...track, health: firepower(3) } };
    }),
    ...goldLevels().map(level => ({ id: level.id, place: level.place, waves: passing(level), more: { dropEffects: [] } })),
    ...dodgeLevels().map(level => ({ id: level.id, place: level.place, waves: [...passing(level), ...passing(level)], more: { dropinfos: [], dropEffects: [] }, strength: { attack: 0.8 } })),
    ...infinityLevels().map((level, i) => drawn(level.stage, missions[5 * i].place, infinityWaves)),
    ...tracks.flatMap(borrowedStages),
    // Waves that are drawn at random drop no pickups. So on the ladder, an effect lets destroyed enemies leave power-ups.
    ...ladderLevels.map(level => drawn(level.stage, missions[level.id % missions.length].place, ladderWaves, { PlayerEffect: [action.ladderPower, ...rulesOf(level)] })),
    ...matches.map(({ stage, mission }) => drawn(stage, missions.find(({ id }) => id === mission).place, matchWaves, { Vibe: [], dropinfos: [], dropEffects: [] })),
    // The battles of voyages: a boss that players know, with other waves before it
    ...exploreBattles.map(({ id, boss, place, track = 0, waves }) => ({ id, place, track: tracks[track], waves: [...waves, [`${boss} boss`]], more: { dropEffects: [] } })),
    { id: trialStage, place: "Lanterns", waves: [...missions[0].waves, ...missions[5].waves] },
  ];
};

// The horde: one enemy, a thousand times, in a scene of its own
const horde = { stage: 141001, enemy: 141 };
