// Stages from which waves can be borrowed: on each track a pool of early waves for each chapter and one with its bosses, and those of the infinity mode.

export const names = { randomMission: "Stage" };

const pool = (id, missions, more) => ({ id, rate: id, randomMission: missions.map(({ id }) => id), ...more });

const missions = forMissions(mission => mission);

// The last wave of a stage is drawn as a boss alone.
const ofInfinity = track => borrowedStages(track).map(stage => pool(stage.id, [stage], { randomWave: range(1, stage.waves.length - 1) }));

export default tracks.flatMap(track => [...ofInfinity(track), ...chapters.flatMap(chapter => {
  const own = missions.filter(mission => mission.track === track && mission.chapter === chapter);
  const ends = own.filter(hasBoss);
  return [pool(track.id + chapter.id, own.slice(0, -1), { randomWave: range(2, 5) }), pool(track.id + 10 + chapter.id, ends)];
})]);
