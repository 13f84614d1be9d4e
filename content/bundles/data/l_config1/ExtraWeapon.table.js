// Weapons that a ship can gain in a battle, on top of its own. Each series has levels without gaps.

export const names = { "weaponInfos.id": "Weapon" };

// The third guns of other ships, which add little to a ship's own. They begin with weapon level 7.
export default Object.entries(extraWeapons).flatMap(([who, seriesId]) => range(1, 5).map(weaponLv => ({
  id: seriesId * 100 + weaponLv,
  seriesId,
  weaponLv,
  weaponInfos: [{ id: gunOf(who, 6 + weaponLv, 2), pos: at(0, 2) }],
})));
