// Where the endless levels stand on their map: left and right by turns, each further away than the one before. The map's camera needs z to fall from level to level.

const side = level => (level % 2 ? -1 : 1) * (13 + 5 * Math.sin(level * 1.7));

export default endlessLevels.map(level => ({ id: 200000 + level, posArr: [round(side(level), 1), 0, round(-27.4 * level, 1)] }));
