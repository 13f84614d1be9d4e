// Rewards for levels of the ladder that the leaderboard reports.

export const names = { Rewards: countsOf("STRItem") };

export default range(1, 6).map(ten => ({ id: 1999 + ten, targetLv: 10 * ten, Rewards: [item.diamond, 30 + 10 * ten] }));
