// The chapters in their order. The MaxLevel of the last chapter is the highest level that ships can reach.

export const names = { chapterName: "text", plant: "template Prefabs/planets/*", Missions: "Mission" };

export default chapters.map(({ id, name, maxLevel, missions }) => ({
  id,
  chapterName: `Chapter_${name}`,
  plant: name[0].toUpperCase() + name.slice(1),
  Missions: missions.map((_, i) => id * 1000 + i + 1),
  MaxLevel: maxLevel,
}));
