// The pools of stages from which other modes borrow their waves. On each track, every chapter has a pool of stages for early waves and one for bosses, and the infinity mode has pools of its own.

export const names = { randomMission: "Stage" };

const pool = (id, missions, more) => ({ id, rate: id, randomMission: missions.map(({ id }) => id), ...more });

const missions = forMissions(mission => mission);

// "randomWave" lists the waves that can be drawn. It leaves out the last wave of the stage, which is only drawn when a boss is wanted.
const ofInfinity = track => borrowedStages(track).map(stage => pool(stage.id, [stage], { randomWave: range(1, stage.waves.length - 1) }));

export default tracks.flatMap(track => [...ofInfinity(track), ...chapters.flatMap(chapter => {
  const own = missions.filter(mission => mission.track === track && mission.chapter === chapter);
  const ends = own.filter(hasBoss);
  return [pool(track.id + chapter.id, own.slice(0, -1), { randomWave: range(2, 5) }), pool(track.id + 10 + chapter.id, ends)];
})]);
