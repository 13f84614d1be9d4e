// The shop of the activity that calls a ship.

export const names = { item: countsOf("STRItem"), Consume: countsOf("STRItem"), sprite: "sprite" };
export const demands = { id: must.count, item: must.pairs, Consume: must.numbers(2) };

// A count that is limited starts anew with the next event.
export default [
  ...calledShips.map(who => ({ item: [item[`${who}Plans`], 1], LimitCount: 1, Consume: [item.echo, 8], type: 2 })),
  { item: [item.spareCharge, 1], Consume: [item.echo, 3] },
  { item: [item.primedGuns, 1], Consume: [item.echo, 2] },
  { item: [item.repairFoam, 1], Consume: [item.echo, 2] },
].map((goods, i) => ({ id: i + 1, ...goods }));
