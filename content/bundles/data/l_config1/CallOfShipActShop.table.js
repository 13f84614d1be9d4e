// The shop of the event "ship call".

export const names = { item: countsOf("STRItem"), Consume: countsOf("STRItem"), sprite: "sprite" };
export const demands = { id: must.count, item: must.pairs, Consume: must.numbers(2) };

// LimitCount says how often an item can be bought during one event.
export default [
  ...calledShips.map(who => ({ item: [item[`${who}Plans`], 1], LimitCount: 1, Consume: [item.echo, 8], type: 2 })),
  { item: [item.spareCharge, 1], Consume: [item.echo, 3] },
  { item: [item.primedGuns, 1], Consume: [item.echo, 2] },
  { item: [item.repairFoam, 1], Consume: [item.echo, 2] },
].map((goods, i) => ({ id: i + 1, ...goods }));
