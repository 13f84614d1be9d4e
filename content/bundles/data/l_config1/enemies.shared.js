// Shared parts for the rows of enemies. Health and attack are those of the first mission, and each mission multiplies them.

// The health with which an enemy survives for so many seconds under the fire of a new player's ship.
const seconds = count => round(count * firstShip.attack);

// Seven hits like this destroy the ship of a new player.
const plainHit = round(firstShip.health / 7);

const small = { Scale: 1, Attack: plainHit, ImpactAttack: 1, ImpactSelfInjury: 100, Risk: 1, DeathAnimation: "Burst", PlayTime: 0, DeathSounds: 2007, AnimationScale: 0.8, Targetable: 1 };
const medium = { ...small, ImpactSelfInjury: 50, Risk: 2, DeathSounds: 3202, AnimationScale: 1.2 };
const large = { ...small, ImpactSelfInjury: 20, Risk: 4, DeathAnimation: "Blast", DeathSounds: 2002, AnimationScale: 1, DeathAttack: [action.quake] };
const boss = { ...large, ImpactSelfInjury: 0, IsBoss: 1, Risk: 6, DeathAttack: [], PlayTime: 1.3, DeathAnimation: "PaVik_eff_boss_siwang2", DeathSounds: 2003, AnimationScale: 2, InvincibleTime: 2.5 };

// Mines also damage the enemies around them. Obstacles cannot be destroyed, and no gun aims at them, so the plan of their team must end with leaving the field.
const mine = { ...small, ImpactSelfInjury: 0, DeathAnimation: "MineBlast", AnimationScale: 1, DeathSounds: 2002 };
const obstacle = { Scale: 1, Attack: plainHit, ImpactAttack: 1 };

const guns = (who, ...places) => places.map((pos, i) => ({ id: enemy[who] * 100 + i + 1, pos }));

const kind = (who, size, health, WeaponInfos, more) => ({
  id: enemy[who], Prefab: who[0].toUpperCase() + who.slice(1), ...size, HP: seconds(health), WeaponInfos, ...more,
});

// A phase of a boss begins when the boss has only this share of its health left. "steps" are names of steps with spaces between them, such as "secondLook patrol".
const phase = (who, HealthPrecen, steps, ...guns) => ({
  HealthPrecen,
  weaponInsDelay: 1.2,
  weaponInfos: guns.map(([number, pos]) => ({ id: enemy[who] * 100 + number, pos })),
  MoveActionRefIDs: steps.split(" ").map(step => moves[step]),
});

// The positions of the guns of most bosses
const nose = at(0, -10), middle = at(0, 0);
