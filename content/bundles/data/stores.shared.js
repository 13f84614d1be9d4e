// The stores for ship parts and for pilots: a gift each day, packs that are sold one by one, and a card that brings all of them every day for a week.

// Packs are [name, contents]. The card costs what its packs would; what it brings at once comes on top.
const packStore = ({ firstProduct, cardRewards, cardEffect, packEffect, packs }) => ({
  cardRewards,
  cardProduct: sells(firstProduct, packs.flatMap(([, contents]) => contents.map((value, i) => i % 2 ? 7 * value : value)), [cardEffect]),
  packs: packs.map(([Title, Rewards], i) => ({ id: i + 1, pId: sells(firstProduct + i + 1, Rewards, [packEffect, i + 1]), Title, Rewards })),
});

const pieceStore = packStore({
  firstProduct: 200,
  cardEffect: ItemEffectEnum.AddPieceWeek,
  packEffect: ItemEffectEnum.AddPiecePack,
  cardRewards: [item.kestrelPlans, 3],
  packs: [
    ["PiecePack_tide", [item.lamplighterPlans, 1, item.primedGuns, 1]],
    ["PiecePack_drawer", [item.thistlePlans, 1, item.spareCharge, 1]],
    ["PiecePack_keel", [item.anvilPlans, 2, item.repairFoam, 2]],
  ],
});

const pilotStore = packStore({
  firstProduct: 250,
  cardEffect: ItemEffectEnum.AddPilotWeek,
  packEffect: ItemEffectEnum.AddPilotPack,
  cardRewards: [item.wickBadges, 3],
  packs: [
    ["PilotPack_study", [item.odaBadges, 1, item.primedGuns, 1]],
    ["PilotPack_call", [item.letter, 1, item.spareCharge, 1]],
    ["PilotPack_captain", [item.solBadges, 2, item.repairFoam, 2]],
  ],
});
