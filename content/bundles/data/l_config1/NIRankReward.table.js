// The rewards that all players get when one of them is the first to win a certain level of the ladder.

export const names = { Rewards: countsOf("STRItem") };

export default range(1, 6).map(ten => ({ id: 1999 + ten, targetLv: 10 * ten, Rewards: [item.diamond, 30 + 10 * ten] }));
