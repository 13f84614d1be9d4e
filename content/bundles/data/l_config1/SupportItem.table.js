// What can be taken along from the screens before a battle.

export const names = { id: "STRItem", LevelLimit: "Mission" };

export default [
  { id: item.primedGuns, LevelLimit: 1002 },
  { id: item.repairFoam, LevelLimit: 1003 },
  { id: item.spareCharge, LevelLimit: 1006 },
];
