// The phases of bosses, each from a share of their health on.

export const names = Object.fromEntries(range(1, 5).flatMap(phase => [
  [`BossSkill${phase}.weaponInfos.id`, "Weapon"],
  [`BossSkill${phase}.MoveActionRefIDs`, "MoveActionRef"],
]));

export default forTracks(() => chapters.flatMap(phased));
