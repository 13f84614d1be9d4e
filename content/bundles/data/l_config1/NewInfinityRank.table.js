// The weekly rewards of the ladder's leaderboard.

export const names = { Rewards: countsOf("STRItem") };

const places = [[1, 1], [2, 2], [3, 3], [4, 10], [11, 50], [51, 100], [101, 500], [501, -1]];

export default places.map((rankRange, i) => ({ id: i + 1, rankRange, Rewards: [item.diamond, 200 - 25 * i, item.notes, 30 - 4 * i] }));
