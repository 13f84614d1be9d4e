// Missions from which waves can be borrowed: a pool of early waves for each chapter, and one with its bosses.

export const names = { randomChapter: "Chapter", randomMission: "Mission" };

const early = ({ id }) => ({ id, rate: id, randomChapter: [id], randomWave: range(2, 5) });
const ends = ({ id }) => ({ id: 10 + id, rate: 10 + id, randomMission: challengeBosses.filter(({ mission }) => Math.floor(mission / 1000) === id).map(({ mission }) => mission) });

export default [...chapters.map(early), ...chapters.map(ends)];
