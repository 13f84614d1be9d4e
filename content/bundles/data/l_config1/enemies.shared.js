// What enemies are made of. Health and attack are those of the first mission; a mission multiplies them.

// Health in seconds under the fire of a new player's ship.
const seconds = count => round(count * firstShip.attack);

// A new player's ship bears seven plain hits.
const plainHit = round(firstShip.health / 7);

const small = { Scale: 1, Attack: plainHit, ImpactAttack: 1, ImpactSelfInjury: 100, Risk: 1, DeathAnimation: "Burst", PlayTime: 0, DeathSounds: 2007, AnimationScale: 0.8, Targetable: 1 };
const medium = { ...small, ImpactSelfInjury: 50, Risk: 2, DeathSounds: 3202, AnimationScale: 1.2 };
const large = { ...small, ImpactSelfInjury: 20, Risk: 4, DeathAnimation: "Blast", DeathSounds: 2002, AnimationScale: 1, DeathAttack: [action.quake] };
const boss = { ...large, ImpactSelfInjury: 0, IsBoss: 1, Risk: 6, DeathAttack: [], PlayTime: 1.3, DeathAnimation: "PaVik_eff_boss_siwang2", DeathSounds: 2003, AnimationScale: 2, InvincibleTime: 2.5 };

// Mines blast those around them, too. Obstacles are never aimed at, and no hit ends them; a team of them has to leave.
const mine = { ...small, ImpactSelfInjury: 0, DeathAnimation: "MineBlast", AnimationScale: 1, DeathSounds: 2002 };
const obstacle = { Scale: 1, Attack: plainHit, ImpactAttack: 1 };

const guns = (who, ...places) => places.map((pos, i) => ({ id: enemy[who] * 100 + i + 1, pos }));

const kind = (who, size, health, WeaponInfos, more) => ({
  id: enemy[who], Prefab: who[0].toUpperCase() + who.slice(1), ...size, HP: seconds(health), WeaponInfos, ...more,
});

// A boss has phases, each from a share of its health on; "steps" are names such as "secondLook patrol".
const phase = (who, HealthPrecen, steps, ...guns) => ({
  HealthPrecen,
  weaponInsDelay: 1.2,
  weaponInfos: guns.map(([number, pos]) => ({ id: enemy[who] * 100 + number, pos })),
  MoveActionRefIDs: steps.split(" ").map(step => moves[step]),
});

// Where most bosses carry their guns
const nose = at(0, -10), middle = at(0, 0);
