// The phases of bosses. A phase begins when the boss has only a certain share of its health left.

export const names = Object.fromEntries(range(1, 5).flatMap(phase => [
  [`BossSkill${phase}.weaponInfos.id`, "Weapon"],
  [`BossSkill${phase}.MoveActionRefIDs`, "MoveActionRef"],
]));

export default forTracks(() => chapters.flatMap(phased));
