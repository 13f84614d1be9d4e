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
  "LevelEffects.Key": "sprite prop_*",
};

/**
 * Rows with this buyType carry item and amount pairs in purchaseInfo, as forDiamonds does.
 */
const soldForItems = 1;
const calledByEvent = 3;

export const demands = {
  // What purchaseInfo must hold depends on the buyType of the same row. A called ship with no
  // purchaseInfo fails too, since info?.[0] is then undefined and not among the two types. Rows
  // without a buyType, such as the Kestrel, give false, which means no complaint.
  purchaseInfo: (info, i, _, ships) => ships[i].buyType === soldForItems ? must.pairs(info)
    : ships[i].buyType === calledByEvent && ![ActType.CallOfShip, ActType.Piece].includes(info?.[0]) && "should begin with the ActType of the event that brings the ship",
};

/**
 * The fields in `more` are spread last, so they add to the common ones or replace them. Unlock has
 * eight levels, and each ship below passes eight effects, so keep both at the same length.
 */
const show = (who, more, ...levelEffects) => ({
  id: ship[who],
  name: `Ship_${who}`,
  shoujidian: "HitPoint",
  Rare: craftClass[who],
  RareColor: craftColour(who),
  MissionID: trialStage,
  Trial: ship[who] + 500,
  icon: `ship_${who}`,
  sprite: [`ship_${who}`, `ship_${who}2`, `ship_${who}3`],
  LevelEffects: levelEffects,
  Unlock: [5, 10, 15, 20, 26, 32, 40, 48],
  ...more,
});

// As many diamonds as the ship's plans would cost elsewhere
const forDiamonds = { buyType: soldForItems, purchaseInfo: [item.diamond, 2400] };

/**
 * The first entry has to stay one of the two types that the check of purchaseInfo accepts.
 */
const inItsEvent = { buyType: calledByEvent, purchaseInfo: [ActType.CallOfShip] };

/**
 * The second argument is needed even when empty, or the first effect would be taken for `more`.
 */
export default [
  show("kestrel", {}, gives("attack", 30), gives("critical", 10), gives("damage", 10), gives("criticalDamage", 50),
    gives("gold", 20), gives("attack", 30), gives("gold", 30), gives("criticalDamage", 20)),
  show("lamplighter", { unlockItem: [item.lamplighterPlans, 50] }, gives("health", 300), gives("defence", 5), gives("gold", 40), gives("health", 500),
    gives("gold", 30), gives("health", 300), gives("gold", 50), gives("defence", 3)),
  show("thistle", { unlockItem: [item.thistlePlans, 50], ...inItsEvent }, gives("critical", 10), gives("attack", 30), gives("dodge", 5), gives("criticalDamage", 80),
    gives("gold", 20), gives("attack", 30), gives("gold", 30), gives("dodge", 3)),
  show("anvil", { unlockItem: [item.anvilPlans, 60], ...forDiamonds }, gives("health", 300), gives("defence", 4), gives("bosses", 20), gives("damage", 5),
    gives("gold", 20), gives("health", 300), gives("gold", 30), gives("bosses", 10)),
];
