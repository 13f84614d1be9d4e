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

const nose = at(0, -10), middle = at(0, 0), leftArm = at(-26, -4), rightArm = at(26, -4);

export default [
  {
    id: enemy.foreman,
    BossSkill1: phase("foreman", 100, "patrol", [1, nose]),
    BossSkill2: phase("foreman", 66, "restless", [2, middle], [3, nose]),
    BossSkill3: phase("foreman", 33, "pounce", [4, nose], [5, middle]),
  },
  {
    id: enemy.dredger,
    BossSkill1: phase("dredger", 100, "weave", [1, nose]),
    BossSkill2: phase("dredger", 66, "hover", [2, middle], [3, nose]),
    BossSkill3: phase("dredger", 33, "patrol", [4, middle], [5, nose]),
  },
  {
    id: enemy.motherCrane,
    BossSkill1: phase("motherCrane", 100, "weave", [1, leftArm], [2, rightArm]),
    BossSkill2: phase("motherCrane", 66, "patrol", [3, middle], [4, nose]),
    BossSkill3: phase("motherCrane", 33, "restless", [5, middle], [6, nose]),
  },
];
