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

// A new player's ship bears about fifteen plain hits.
const plainHit = round(firstShip.health / 15);

const small = { Scale: 1, Attack: plainHit, ImpactAttack: 2, ImpactSelfInjury: 100, Risk: 1, DeathAnimation: "Burst", PlayTime: 0, DeathSounds: 2007, AnimationScale: 0.8, Targetable: 1 };
const medium = { ...small, ImpactSelfInjury: 50, Risk: 2, AnimationScale: 1.2 };
const large = { ...small, ImpactSelfInjury: 20, Risk: 4, DeathAnimation: "Blast", DeathSounds: 2002, AnimationScale: 1.6 };
const boss = { ...large, ImpactAttack: 3, ImpactSelfInjury: 0, IsBoss: 1, Risk: 6, DeathSounds: 2003, AnimationScale: 2.5, PlayTime: 2, InvincibleTime: 2.5 };

const guns = (who, ...places) => places.map((pos, i) => ({ id: enemy[who] * 100 + i + 1, pos }));

const kind = (who, size, health, WeaponInfos, more) => ({
  id: enemy[who], Prefab: who[0].toUpperCase() + who.slice(1), ...size, HP: seconds(health), WeaponInfos, ...more,
});

export default [
  kind("mote", small, 0.35, []),
  kind("rivet", small, 0.8, guns("rivet", at(0, -3))),
  kind("skiff", small, 0.6, guns("skiff", at(0, -3))),
  kind("lampeater", medium, 2.2, guns("lampeater", at(0, -4))),
  kind("buoy", medium, 1.6, [], { DeathAttack: [action.buoyBurst] }),
  kind("needler", medium, 2.6, guns("needler", at(0, -6))),
  kind("winch", large, 6, guns("winch", at(0, 0))),
  kind("tug", large, 9, guns("tug", at(0, -6), at(0, -8)), { DeathAttack: [action.crateLoot] }),
  kind("foreman", boss, 75, guns("foreman", at(0, -8)), { BossName: "Enemy_foreman" }),
  kind("motherCrane", boss, 130, guns("motherCrane", at(-22, -4), at(22, -4)), { BossName: "Enemy_motherCrane" }),
];
