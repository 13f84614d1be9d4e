// The ships as the hangar shows them. Every new player owns the Kestrel.

export const names = {
  id: "sprite *_d",
  Rare: "sprite ShipRare_*",
  name: "text",
  shoujidian: "template Prefabs/Effect/Scene/*",
  MissionID: "Stage",
  Trial: "PlayerShip",
  icon: "sprite",
  sprite: "sprite",
  unlockItem: countsOf("STRItem"),
};

const show = (who, Rare, RareColor, more, ...levelEffects) => ({
  id: ship[who],
  name: `Ship_${who}`,
  shoujidian: "HitPoint",
  Rare,
  RareColor,
  MissionID: trialStage,
  Trial: ship[who] + 500,
  icon: `ship_${who}`,
  sprite: [`ship_${who}`, `ship_${who}2`, `ship_${who}3`],
  LevelEffects: levelEffects,
  Unlock: [5, 10, 15, 20],
  ...more,
});

export default [
  show("kestrel", 1, 3, {}, gives("attack", 30), gives("critical", 10), gives("damage", 10), gives("criticalDamage", 50)),
  show("lamplighter", 2, 5, { unlockItem: [item.lamplighterPlans, 20] }, gives("health", 300), gives("defence", 5), gives("gold", 40), gives("health", 500)),
  show("thistle", 2, 5, { unlockItem: [item.thistlePlans, 20] }, gives("critical", 10), gives("attack", 30), gives("dodge", 5), gives("criticalDamage", 80)),
  show("anvil", 3, 7, { unlockItem: [item.anvilPlans, 40] }, gives("health", 300), gives("defence", 4), gives("bosses", 20), gives("damage", 5)),
];
