// Salvage crates, which open in their own time. A row's number is the crate's grade.

export const names = { boxKey: "STRItem", poolids: "DropPool.poolid" };
export const demands = { id: must.count, type: must.within(1, 3), activity: must.rise() };

const hour = 3600;

export default [["smallCrate", 1, 11], ["crate", 4, 12], ["largeCrate", 12, 13]].map(([name, hours, pool], i) => ({
  id: i + 1, type: i + 1, boxKey: item[name], activity: hours * hour, poolids: [pool],
}));
