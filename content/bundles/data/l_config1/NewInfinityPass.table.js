// The steps of the ladder's pass: one for every third level, in two tiers.

export const names = { FreeRewards: countsOf("STRItem"), PayRewards: countsOf("STRItem") };

const free = [[item.diamond, 20], [item.notes, 10], [item.kestrelPlans, 5], [item.bobbinPieces, 5], [item.core, 1]];
const second = [[item.manual, 2], [item.diamond, 30], [item.lamplighterPlans, 5], [item.glimPieces, 5], [item.core, 2]];

export default range(1, 20).map(id => ({
  id, sortType: id <= 10 ? 1 : 2, passLv: 3 * id, FreeRewards: free[(id - 1) % free.length], PayRewards: second[(id - 1) % second.length],
}));
