// Rewards for the points of the first seven days.

export const names = { Rewards: countsOf("STRItem") };

// The bar has eight places.
export const demands = { id: must.both(must.count, must.within(1, 8)), Score: must.rise(), Rewards: must.pairs };

// All missions together bring 350 points, so a few may stay undone.
const boxes = [
  [item.primedGuns, 2], [item.diamond, 20], [item.spareCharge, 2], [item.letter, 1], [item.diamond, 30], [item.thistlePlans, 5], [item.letter, 2], [item.sol, 1],
];

export default boxes.map((Rewards, i) => ({ id: i + 1, Score: 40 * (i + 1), Rewards }));
