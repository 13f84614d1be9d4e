// Treasure boxes of the explore mode: salvage crates that take an hour, four or twelve.

export const names = { boxKey: "STRItem", poolids: "DropPool.poolid" };

export default [["smallCrate", 1], ["crate", 4], ["largeCrate", 12]].map(([name, hours], i) => ({ id: i + 1, type: i + 1, boxKey: item[name], activity: 3600 * hours, poolids: [11 + i] }));
