// Who flies against the player. Health and attack are those of the first mission; a mission multiplies them.

export const names = {
  Prefab: "template Prefabs/Ship_Enemy/*",
  DeathAnimation: "template Prefabs/Effect/Scene/*",
  DeathSounds: "MyAudioInfo",
  "WeaponInfos.id": "Weapon",
  DeathAttack: "HighAction",
  BossName: "text",
};

export default [...forTracks(() => chapters.flatMap(armed)), ...mazes.map(({ enemy, Prefab }) => ({ ...obstacle, id: enemy, Prefab, ImpactAttack: 0, WeaponInfos: [] }))];
