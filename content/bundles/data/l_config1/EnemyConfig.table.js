// The enemies. Health and attack are those of the first mission; a mission multiplies them.

export const names = {
  Prefab: "template Prefabs/Ship_Enemy/*",
  DeathAnimation: "template Prefabs/Effect/Scene/*",
  DeathSounds: "MyAudioInfo",
  "WeaponInfos.id": "Weapon",
  DeathAttack: "HighAction",
  BossName: "text",
};

// The enemy of the horde. It has no guns, and damages the player's ship by flying into it.
const gnat = { id: horde.enemy, Prefab: "Gnat", ...small, HP: seconds(0.12), AnimationScale: 0.6 };

export default [...forTracks(() => chapters.flatMap(armed)), gnat, ...mazes.map(({ enemy, Prefab }) => ({ ...obstacle, id: enemy, Prefab, ImpactAttack: 0, WeaponInfos: [] }))];
