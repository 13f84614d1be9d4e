// The phases of bosses, each from a share of their health on.

export const names = Object.fromEntries(range(1, 5).flatMap(phase => [
  [`BossSkill${phase}.weaponInfos.id`, "Weapon"],
  [`BossSkill${phase}.MoveActionRefIDs`, "MoveActionRef"],
]));

const phase = (who, HealthPrecen, step, ...guns) => ({
  HealthPrecen,
  weaponInsDelay: 1.2,
  weaponInfos: guns.map(([number, pos]) => ({ id: enemy[who] * 100 + number, pos })),
  MoveActionRefIDs: [moves[step]],
});

const nose = at(0, -8), leftArm = at(-22, -4), rightArm = at(22, -4);

export default [
  {
    id: enemy.foreman,
    BossSkill1: phase("foreman", 100, "patrol", [1, nose]),
    BossSkill2: phase("foreman", 60, "restless", [2, nose], [1, nose]),
    BossSkill3: phase("foreman", 25, "patrol", [1, nose], [2, nose], [3, nose]),
  },
  {
    id: enemy.motherCrane,
    BossSkill1: phase("motherCrane", 100, "weave", [1, leftArm], [2, rightArm]),
    BossSkill2: phase("motherCrane", 70, "patrol", [4, nose], [3, nose]),
    BossSkill3: phase("motherCrane", 40, "restless", [1, leftArm], [2, rightArm], [4, nose]),
    BossSkill4: phase("motherCrane", 15, "patrol", [1, leftArm], [2, rightArm], [3, nose], [4, nose]),
  },
];
