// The ships as the hangar shows them. Every new player owns the Kestrel.

export const names = {
  id: "sprite *_d",
  name: "text",
  shoujidian: "template Prefabs/Effect/Scene/*",
  MissionID: "Stage",
  Trial: "PlayerShip",
  icon: "sprite",
  sprite: "sprite",
  unlockItem: countsOf("STRItem"),
};

// Numbers of "EquipmentEnum"; tenths of a percent, but for the first two.
const gains = named({ health: 1, attack: 11, attackPercent: 41, defence: 42, dodge: 43, critical: 44, criticalDamage: 51, bosses: 53, gold: 55 });
const gain = (kind, value) => ({ Key: gains[kind], Value: value, Rare: 1 });

const show = (who, Rare, RareColor, more, ...levelEffects) => ({
  id: ship[who],
  name: `Ship_${who}`,
  shoujidian: "HitPoint",
  Rare,
  RareColor,
  MissionID: trialStage,
  Trial: ship[who] + 500,
  icon: `ship_${who}`,
  sprite: [`ship_${who}`, `ship_${who}`, `ship_${who}`],
  LevelEffects: levelEffects,
  Unlock: [5, 10, 15, 20],
  ...more,
});

export default [
  show("kestrel", 1, 3, {}, gain("attack", 12), gain("critical", 20), gain("attackPercent", 40), gain("criticalDamage", 150)),
  show("lamplighter", 2, 5, { unlockItem: [item.lamplighterPlans, 20] }, gain("health", 150), gain("defence", 20), gain("gold", 80), gain("health", 400)),
  show("thistle", 2, 5, { unlockItem: [item.thistlePlans, 20] }, gain("critical", 20), gain("attack", 20), gain("dodge", 20), gain("criticalDamage", 250)),
  show("anvil", 3, 7, { unlockItem: [item.anvilPlans, 40] }, gain("health", 250), gain("defence", 30), gain("bosses", 80), gain("attackPercent", 80)),
];
