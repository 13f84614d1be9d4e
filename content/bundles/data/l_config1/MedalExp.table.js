// The levels of the season pass.

export default medalLevels.map(Lv => ({ id: Lv, Lv, Exp: 60 + 4 * Math.min(Lv - 1, 10) }));
