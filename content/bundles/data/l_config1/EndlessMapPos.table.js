// Where the endless levels stand on their map: a path that winds away from the viewer.

export default endlessLevels.map(level => ({ id: 200000 + level, posArr: [round(18 * Math.sin(level * 0.9), 1), 0, -24 * level] }));
