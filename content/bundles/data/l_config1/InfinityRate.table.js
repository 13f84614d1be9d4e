// Missions from which waves can be borrowed: on each track a pool of early waves for each chapter, and one with its bosses.

export const names = { randomMission: "Mission" };

const pool = (id, missions, more) => ({ id, rate: id, randomMission: missions.map(({ id }) => id), ...more });

const missions = forMissions(mission => mission);

export default tracks.flatMap(track => chapters.flatMap(chapter => {
  const own = missions.filter(mission => mission.track === track && mission.chapter === chapter);
  return [pool(track.id + chapter.id, own.slice(0, -1), { randomWave: range(2, 5) }), pool(track.id + 10 + chapter.id, own.filter(hasBoss))];
}));
