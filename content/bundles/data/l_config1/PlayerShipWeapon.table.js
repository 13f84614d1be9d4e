// The model and the guns of a ship at each weapon level of a battle. Level 11, full power, has the number 90010 in the ids, and is also used for ships that are shown outside battles.

export const names = {
  ShipId: "ShipShowData",
  Prefab: "template Prefabs/Ship_Player/*",
  "WeaponInfos.id": "Weapon",
  "BigSkillWeapons.id": "Weapon",
};

const mounts = {
  kestrel: [at(0, 7), at(0, 3), at(0, -4)],
  lamplighter: [at(0, 6), at(0, 8), at(0, 0)],
  thistle: [at(0, 4), at(0, 7), at(0, 0)],
  anvil: [at(0, 8), at(0, 4), at(0, 0)],
};

const showcase = 90010;
const model = (who, level) => who[0].toUpperCase() + who.slice(1) + formAt(level);

const ships = Object.entries(mounts).flatMap(([who, places]) => weaponLevels.map(level => ({
  id: ship[who] * 10 + (level > 10 ? showcase : level),
  ShipId: ship[who],
  Prefab: model(who, level),
  Scale: 1,
  WeaponInfos: places.slice(0, gunsAt(level)).map((pos, gun) => ({ id: gunOf(who, level, gun), pos })),
  BigSkillWeapons: [{ id: gunOf(who, 20, 0), pos: at(0, 6) }],
  wingmanOffset: at(-13, -6),
})));

// The mirror image of a ship (BattleMirrorShip) reads the row whose id is a million higher.
const mirrored = 1000000;

export default [...ships, ...ships.map(row => ({ ...row, id: row.id + mirrored }))];
