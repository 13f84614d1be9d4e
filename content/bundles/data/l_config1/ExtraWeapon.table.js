// Weapons that a ship can gain in a battle, on top of its own. Each series has levels without gaps.

export const names = { "weaponInfos.id": "Weapon" };

// Guns of other ships, as they are when they first appear there and later.
const series = { 1: ["lamplighter", 0], 2: ["thistle", 0], 3: ["anvil", 0] };

export default Object.entries(series).flatMap(([seriesId, [who, gun]]) => range(1, 5).map(weaponLv => ({
  id: seriesId * 100 + weaponLv,
  seriesId: Number(seriesId),
  weaponLv,
  weaponInfos: [{ id: gunOf(who, weaponLv * 2, gun), pos: at(0, 2) }],
})));
