// What can be taken along from the screens before a battle.

export const names = { id: "STRItem", LevelLimit: "Mission" };

const forSurvival = 1;

export default [
  { id: item.primedGuns, LevelLimit: 1002 },
  { id: item.repairFoam, LevelLimit: 1003 },
  { id: item.spareCharge, LevelLimit: 1006 },
  ...["trickTin", "corkFenders", "spareShield"].map(name => ({ id: item[name], itemType: forSurvival, LevelLimit: 2009 })),
];
