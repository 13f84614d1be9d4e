// Who flies against the player. Health and attack are those of the first mission; a mission multiplies them.

export const names = {
  Prefab: "template Prefabs/Ship_Enemy/*",
  DeathAnimation: "template Prefabs/Effect/Scene/*",
  DeathSounds: "MyAudioInfo",
  "WeaponInfos.id": "Weapon",
  DeathAttack: "HighAction",
  BossName: "text",
};

// Health in seconds under the fire of a new player's ship.
const seconds = count => round(count * firstShip.attack);

// A new player's ship bears seven plain hits.
const plainHit = round(firstShip.health / 7);

const small = { Scale: 1, Attack: plainHit, ImpactAttack: 1, ImpactSelfInjury: 100, Risk: 1, DeathAnimation: "Burst", PlayTime: 0, DeathSounds: 2007, AnimationScale: 0.8, Targetable: 1 };
const medium = { ...small, ImpactSelfInjury: 50, Risk: 2, AnimationScale: 1.2 };
const large = { ...small, ImpactSelfInjury: 20, Risk: 4, DeathAnimation: "Blast", DeathSounds: 2002, AnimationScale: 1, DeathAttack: [action.quake] };
const boss = { ...large, ImpactSelfInjury: 0, IsBoss: 1, Risk: 6, DeathAttack: [], PlayTime: 1.3, DeathAnimation: "PaVik_eff_boss_siwang2", DeathSounds: 2003, AnimationScale: 2, InvincibleTime: 2.5 };

const guns = (who, ...places) => places.map((pos, i) => ({ id: enemy[who] * 100 + i + 1, pos }));

const kind = (who, size, health, WeaponInfos, more) => ({
  id: enemy[who], Prefab: who[0].toUpperCase() + who.slice(1), ...size, HP: seconds(health), WeaponInfos, ...more,
});

export default [
  kind("mote", small, 0.35, []),
  kind("rivet", small, 0.4, guns("rivet", at(0, -4))),
  kind("skiff", small, 0.45, guns("skiff", at(0, -4))),
  kind("kite", small, 0.45, guns("kite", at(0, -4))),
  kind("lampeater", medium, 1, guns("lampeater", at(0, -5))),
  kind("buoy", medium, 0.9, [], { DeathAttack: [action.buoyBurst] }),
  kind("needler", medium, 1, guns("needler", at(0, -7))),
  kind("beacon", medium, 2, guns("beacon", at(0, 0))),
  kind("weaver", medium, 1.6, guns("weaver", at(0, -4))),
  kind("winch", large, 4, guns("winch", at(0, 0))),
  kind("tug", large, 4.6, guns("tug", at(0, -8), at(0, -10)), { DeathAttack: [action.quake, action.crateLoot] }),
  kind("barge", large, 3.7, guns("barge", at(0, -6))),

  // Carries an offer and never shoots
  kind("peddler", medium, 2, [], { DeathAttack: [action.offer] }),

  kind("foreman", boss, 80, guns("foreman", at(0, -8)), { BossName: "Enemy_foreman" }),
  kind("dredger", boss, 86, guns("dredger", at(0, -8)), { BossName: "Enemy_dredger" }),
  kind("motherCrane", boss, 82, guns("motherCrane", at(-26, -4), at(26, -4)), { BossName: "Enemy_motherCrane" }),
];
