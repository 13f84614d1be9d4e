// Missions from which waves can be borrowed: on each track a pool of early waves for each chapter, one with its bosses, and one with each of them alone.

export const names = { randomMission: "Mission" };

const pool = (id, missions, more) => ({ id, rate: id, randomMission: missions.map(({ id }) => id), ...more });

const missions = forMissions(mission => mission);

export default tracks.flatMap(track => chapters.flatMap(chapter => {
  const own = missions.filter(mission => mission.track === track && mission.chapter === chapter);
  const ends = own.filter(hasBoss);
  return [pool(track.id + chapter.id, own.slice(0, -1), { randomWave: range(2, 5) }), pool(track.id + 10 + chapter.id, ends), ...ends.map(end => pool(end.id, [end]))];
}));
