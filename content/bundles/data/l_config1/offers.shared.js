// Offers that appear after certain events, such as a lost battle against a boss. Each offer is a row of LTConditionReward, and sells the product whose number is 100 plus the number of the row.

const offers = [];
const offer = (contents, more) => {
  const id = offers.length + 1;
  const price = sells(100 + id, contents, [ItemEffectEnum.AddConditionPack, id]);
  offers.push({ id, price, discount: "−33%", packDetail: contents, ...more });
};

// How an offer looks: numbers of the templates ConPackContent
const offerLook = named({ ship: 1, wingman: 2, repairs: 3, goods: 4 });

// Offers of a group share a window and a button on the home screen. The first group is for ships, and its window only has room for one offer.
const offerGroup = named({ ships: 1, bosses: 2, others: 3 });

const anyLevel = { purchaseValue2: -1, purchaseValue3: -1 };

// This offer comes when the player tries to unlock the Anvil without enough plans.
offer([item.anvilPlans, 12], {
  mark: "lack_anvil", name: "Ship_anvil", topic: "Offer_anvil", desc: "Offer_anvil_Text", Sprite: "ship_anvil", groupID: offerGroup.ships, ConUIID: offerLook.ship,
  ExtraInfo: [ship.anvil + 500, trialStage], purchaseType: PlayEvent.A_UseItemNotEnough, purchaseValue1: item.anvilPlans, ...anyLevel,
});

// These offers come when the player has lost against the boss.
const lost = 0;
for (const [boss, mission] of Object.entries({ bellglass: 2008, centuryBloom: 2010, maestro: 3005, orrery: 3008, meridian: 3010 }))
  offer([item.repairFoam, 5, item.spareCharge, 3, item.primedGuns, 3], {
    mark: `lost_${boss}`, name: "Offer_lost", topic: `Offer_lost_${boss}`, desc: "Offer_lost_Text", Sprite: "item_repairFoam", groupID: offerGroup.bosses, ConUIID: offerLook.repairs,
    purchaseType: PlayEvent.P_MissionFinish_Home, purchaseValue1: lost, purchaseValue2: mission, purchaseValue3: -1,
  });

// This offer comes when the wingman has got a new star, and can still get more stars.
offer([item.bobbinPieces, 10], {
  mark: "star_bobbin", name: "Wingman_bobbin", topic: "Offer_bobbin", desc: "Offer_bobbin_Text", Sprite: "wingman_bobbin1", groupID: offerGroup.others, ConUIID: offerLook.wingman,
  ExtraInfo: [wingman.bobbin], purchaseType: PlayEvent.A_WingmanStar_, purchaseValue1: wingman.bobbin, purchaseValue2: 2, purchaseValue3: wingmanStars - 1,
});

// Only the page of equipment boxes offers it: see GachaPackge.
offer([item.toolbox3, 3], {
  mark: "equipment_boxes", name: "Item_toolbox", topic: "Offer_toolboxes", desc: "Offer_toolboxes_Text", Sprite: "item_toolbox", groupID: offerGroup.others, ConUIID: offerLook.goods,
});
