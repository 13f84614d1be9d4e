// Everything that a player can hold or receive.

export const names = {
  Name: "text",
  Des: "text",
  Sprite: "sprite",
  GetWays: "JumpUICheck",
  "ItemEffectArray:103.values": ["BattleItem", null],
  "ItemEffectArray:106.values": "STRItem",
  "ItemEffectArray:202.values": "Equipment",
  "ItemEffectArray:301.values": "PlayerShip",
  "ItemEffectArray:302.values": "Wingman",
  "ItemEffectArray:303.values": "PilotShowConfig",
  "ItemEffectArray:401.values": countsOf("STRItem"),
  "ItemEffectArray:412.values": "DailyPack",
  "ItemEffectArray:421.values": "PiecePackConfig",
  "ItemEffectArray:803.values": "LTConditionReward",
  "ItemEffectArray:1021.values": "PilotShopConfig",
};

// Items that limit how fast players get stronger, and every source that may give them; README.md tells why. "aDay" is counted in missions won.
export const limits = [{
  what: "alloy and parts",
  of: [item.alloy, item.parts],
  most: 1,
  sources: [
    { what: "missions and their sweeps", rows: { "Mission.resources": [1001, 9999], "Mission.missionReward": [1001, 9999] } },
    { what: "five plain boxes of the infinity mode", aDay: 0.25, rows: { "DropPool.itemid": [4103, 4104], "BoxRule.NormalReward": [item.plainBox] } },
    { what: "a level of a ship and one of a slot for a video, see ShipAdUpgradeMax and PartAdUpgradeMax", aDay: 0.4 },
  ],
}, {
  what: "plans, pieces and badges",
  of: crewParts,
  most: 31,
  sources: [
    { what: "missions, once with their stars", rows: { "Mission.missionReward": [] } },
    { what: "challenges", rows: { "BossFirstKill.rewardLst": [], "NewInfinityPass.FreeRewards": [], "DropPool.itemid": [3100, 3399] } },
    { what: "ships, wingmen and pilots that the player gets a second time", rows: { "PlayerShip.pieceChange": [], "Wingman.ExtraId": [], "PilotStarConfig.PieceChange": [] } },
    { what: "what windows say about the contents of boxes and calls", rows: { "BoxRule.NormalReward": [], "BoxRule.RareReward": [], "BoxRule.UltraReward": [], "UniversalDrawConfig.ExtraMG": [], "UniversalDrawConfig.ExtraBG": [], "CallOfShipAct.RewardReview": [], "PvpRankReward.RankReward": [] } },

    { what: "six goods of the day, for gold", aDay: 6, rows: { "DailyGoods.sTRItemID": [] } },
    { what: "a large supply box", aDay: 4.9, rows: { "DropPool.itemid": [5100, 5299], "SupplyInfo.BaseRewards.ItemKey": [] } },
    { what: "a call of the crew", aDay: 2.1, rows: { "DropPool.itemid": [8100, 8299], "ConstSettingConfig.PilotDrawReward": [] } },
    { what: "three turns of the wheel, one of them doubled, with its milestones", aDay: 5.1, rows: { "Fortunewheel.RId": [], "FortuneWheelTop.Rewards": [] } },
    { what: "packs of the week", aDay: 0.6, rows: { "DailyPack.rewards": [111, 199] } },
    { what: "two surprise gifts", aDay: 0.2, rows: { "LTRewardDetail.packDetail": [] } },
    { what: "the gifts of both stores", aDay: 2, rows: { "ConstSettingConfig.Piece_DailyFreeReward": [], "ConstSettingConfig.Pilot_DailyFreeReward": [] } },
    { what: "a weekend of calls, with the event's shop", aDay: 1, rows: { "DropPool.itemid": [9200, 9399], "CallOfShipActShop.item": [] } },
    { what: "goals for ships, once: 48 in three months", aDay: 0.5, rows: { "ActPieceMission.Rewards": [], "UpstarActMission.Rewards": [] } },
    { what: "a week of gifts for coming back", aDay: 0.3, rows: { "LoginReward.rewards": [] } },
    { what: "boxes of the first week, once", rows: { "SevenSignScore.Rewards": [] } },
    { what: "two turns of the wheel that tasks turn", aDay: 1, rows: { "ActivityWheel.RId": [] } },
    { what: "six goals in the first month", aDay: 0.2, rows: { "GameHistory.reward": [] } },
    { what: "the free sides of the season pass and of its fund, which also sells some", aDay: 0.5, rows: { "MedalReward.rewardIDLst": [], "PassFund.rewards": [] } },
    { what: "eight win boxes of matches, and the end of a season", aDay: 3.1, rows: { "DropPool.itemid": [6200, 6299], "PvpRankConfig.Rewards": [] } },
    { what: "two crates of exploring, the honour shop and the quarters of a voyage", aDay: 3.2, rows: { "ExploreShop.sTRItemID": [], "ExChapter.progress25": [], "ExChapter.progress50": [], "ExChapter.progress75": [], "ExChapter.progress100": [] } },
    {
      what: "what is sold for diamonds, and thanks for buying",
      rows: Object.fromEntries([
        "LTConditionReward.packDetail", "MemberGiftPack.rewards", "PiecePackConfig.Rewards", "PilotShopConfig.Rewards", "ConstSettingConfig.Piece_WeekCardRewards",
        "ConstSettingConfig.Pilot_WeekCardRewards", "MedalReward.advancedRewardLst", "NewInfinityPass.PayRewards", "PackStepRwd.reward", "ContinueReChargeConfig.Rewards",
        "CallOfShipActPack.rewards", "ActPiecePay.Rewards",
      ].map(column => [column, []]).concat([["DailyPack.rewards", [201, 299]]])),
    },
  ],
}];

/**
 * These go into the Type of a row, which is chosen separately from its effects. A plain item can
 * still have an effect, as fuel and notes do. The bundle and the bottle both carry a fromPool
 * effect, and it is their Type, sameFromPool or eachFromPool, that makes one draw count for all or
 * gives each its own.
 */
const {
  ToName: plain, StrengthenBeforeGame: boost, GiftPack: pack, ChangeToEquipment: equipment, PlayerShip: wholeShip, WingMan: wholeWingman, PilotPlayer: wholePilot,
  RandomItem: oneOfSome, RandomSameNum: sameFromPool, PassiveConvert: eachFromPool,
} = STRItemType;
/**
 * These become the "key" of an effect, and the key decides what the values beside it mean.
 * moreFuel and passPoints stand without values, contents takes an item and a number, and aShip
 * takes the id of a row in PlayerShip. A name that the enum lacks would be undefined here without
 * an error, and so would the key of each effect built with it.
 */
const {
  AddBattleItemRate: changesPickupRate, AddExp: passPoints, PilotExp: pilotExperience, AddFixedEquipment: fixedEquipment, AddPlayerShip: aShip, AddWingMan: aWingman, AddPilot: aPilot,
  AddRandomItem: someItem, AddRandomItemSameNum: fromPool, AddGiftPack: contents, AddFule: moreFuel,
} = ItemEffectEnum;
/**
 * All values are turned into strings, so numbers and ready-made texts can be mixed:
 * effect(contents, item.gold, 500) ends with "500", not 500. Without further arguments the list is
 * empty rather than absent. Products pass their effects as arrays that are spread into this call,
 * so the key must come first in them too.
 */
const effect = (key, ...values) => ({ key, values: values.map(String) });

// The screens where players can get items. A screen may only stand in an item's GetWays if its own rows have that item; players see those that still have some for them.
const [stars, missions, runs, bosses, ladder, duels, wheel, calls, shipCalls, rest, shop, diamonds, supplies, cases, refuelling, fuelling, exploring, store] = [
  UIEnum.PassRewards, UIEnum.SelectMissionUI, UIEnum.ResourceChallengeUI, UIEnum.BossMainUI, UIEnum.NewInfinityUI, UIEnum.PvpMainUI, UIEnum.LuckyDrawUI, UIEnum.PilotDrawUI, UIEnum.CallOfShipMainUI,
  UIEnum.HangupUI, UIEnum.ShopUI, UIEnum.DiamondShopUI, UIEnum.SupplyBoxUI, UIEnum.EquipmentBoxUI, UIEnum.EnergyObtainUI, UIEnum.FuelObtain, UIEnum.ExploreUI, UIEnum.CarryStore,
].map(wayTo);

/**
 * The name leads to everything else: the id in "item", both text keys and the picture. A name that
 * "item" lacks gives a row without an id. "more" is spread last and can replace any of these
 * defaults, as plans do with Des and Sprite while they keep their own Name. Pieces of equipment
 * and products are written out further down without this helper, so they don't get its NoteGet,
 * NoteUse or Max.
 */
const entry = (name, Type, Rate, more) => ({
  id: item[name], Type, Name: `Item_${name}`, Des: `Item_${name}_Des`, Sprite: `item_${name}`, Rate, Max: 999999999, NoteGet: true, NoteUse: true, ...more,
});

/**
 * All plans share one description and borrow the picture of their ship. Screens in "more" are for
 * single ships: bosses stands only with the lamplighter and the thistle, between stars and shop.
 * The other four screens are listed for every ship, so each of them must have the plans of all
 * ships in its rows.
 */
const plans = (who, ...more) => entry(`${who}Plans`, plain, 5, { Des: "Item_plans_Des", Sprite: `ship_${who}`, GetWays: [stars, ...more, shop, supplies, store] });
/**
 * The item and the ship have separate ids, item[who] and ship[who]. The effect names a row of
 * PlayerShip, where the id is the ship's number plus 100 for each star, so adding 100 hands over
 * the ship with one star. The bare number would match no row there.
 */
const finished = who => entry(who, wholeShip, craftColour(who), {
  Name: `Ship_${who}`, Des: `Ship_${who}_Des`, Sprite: `ship_${who}`, ItemEffectArray: [effect(aShip, ship[who] + 100)],
});
/**
 * There is no parameter for additional screens as with plans. Every wingman's pieces get the same
 * list, so a screen may only be added here if it has the pieces of all wingmen. The 1 at the end
 * belongs to the name of the picture, which the finished wingman uses as well.
 */
const pieces = who => entry(`${who}Pieces`, plain, 4, { Des: "Item_pieces_Des", Sprite: `wingman_${who}1`, GetWays: [stars, duels, shop, supplies, store] });
/**
 * Unlike a ship, a wingman is handed over by its bare number, with nothing added for a star. The
 * colour comes from craftColour, as for ships, so a change there affects both kinds of rows.
 */
const escort = who => entry(who, wholeWingman, craftColour(who), {
  Name: `Wingman_${who}`, Des: `Wingman_${who}_Des`, Sprite: `wingman_${who}1`, ItemEffectArray: [effect(aWingman, wingman[who])],
});
/**
 * PilotShowConfig and PilotStarConfig build the same key, the pilot's name plus "Badges", to look
 * up what unlocking and further stars cost. If the key changes here and in "item", it has to
 * change there too, or their lookups give undefined. Supplies and store are not among the screens,
 * unlike for plans and pieces.
 */
const badges = who => entry(`${who}Badges`, plain, 4, { Des: "Item_badges_Des", Sprite: `pilot_${who}`, GetWays: [stars, calls, shop] });
/**
 * The effect holds the bare number of the pilot, which is the id in PilotShowConfig. The rows of
 * PilotStarConfig add 100 for each star to that number, so they can't be meant by it.
 */
const member = who => entry(who, wholePilot, pilotColour(who), {
  Name: `Pilot_${who}`, Des: `Pilot_${who}_Des`, Sprite: `pilot_${who}`, ItemEffectArray: [effect(aPilot, pilot[who])],
});
/**
 * Logs differ in name, description and Rate, but share one picture. Without an effect of their own
 * they are only counted here; what they are good for is decided elsewhere.
 */
const log = (name, Rate) => entry(name, plain, Rate, { Sprite: "item_log", GetWays: [missions] });
/**
 * Arguments after the experience are all taken as screens, so the experience must stay third. The
 * three items that use this give 100, 500 and 2500, each five times the one before: five notes are
 * worth one manual, and 25 are worth one set of lectures. Their type is plain although they have
 * an effect.
 */
const lessons = (name, Rate, experience, ...GetWays) => entry(name, plain, Rate, {
  Des: "Item_lessons_Des", ItemEffectArray: [effect(pilotExperience, experience)], GetWays,
});
/**
 * Only the description is shared, so each crate needs a picture under its own name. These rows
 * have neither an effect nor a screen to get them. The equipment crate doesn't use this helper,
 * because it is a pack with contents and borrows the picture of the middle crate.
 */
const crate = (name, Rate) => entry(name, plain, Rate, { Des: "Item_crate_Des" });

/**
 * No id is counted from a row's place, so rows can be grouped by topic. Some numbers do follow the
 * order of a list: plainBox, rareBox and ultraBox draw from pools 41, 42 and 43 with Rate 2, 4 and
 * 6, and the toolboxes from 21 to 23 with the same rates. Reordering such a list swaps contents
 * and colours. Products get 90000 plus their number, so product 9001 becomes item 99001, and other
 * items have to stay clear of these ids.
 */
export default [
  entry("energy", plain, 3, { GetWays: [refuelling] }),
  entry("gold", plain, 1, { GetWays: [missions, runs, rest, shop] }),
  entry("diamond", plain, 6, { GetWays: [stars, bosses, diamonds, wheel] }),
  entry("ticket", plain, 5),
  entry("sweepTicket", plain, 4, { GetWays: [missions] }),
  entry("renown", plain, 4, { GetWays: [exploring] }),
  entry("feats", plain, 4, { GetWays: [runs] }),
  entry("activity", plain, 3),
  entry("masterKey", plain, 5, { GetWays: [store] }),
  entry("fuel", plain, 3, { AutoConsume: true, ItemEffectArray: [effect(moreFuel)], GetWays: [fuelling] }),
  entry("caseKey", plain, 6, { GetWays: [cases] }),
  entry("medalPoints", plain, 3, { AutoConsume: true, ItemEffectArray: [effect(passPoints)] }),
  log("shortLog", 2),
  log("flightLog", 4),
  log("campaignLog", 6),

  entry("alloy", plain, 2, { GetWays: [stars, missions] }),
  entry("core", plain, 6, { GetWays: [stars, bosses, missions, ladder] }),
  entry("parts", plain, 2, { GetWays: [missions] }),
  entry("seal", plain, 6, { GetWays: [stars, ladder, store] }),
  lessons("notes", 2, 100, missions, rest),
  lessons("manual", 4, 500, stars, store),
  lessons("lectures", 6, 2500, store),
  entry("signal", plain, 5, { GetWays: [shipCalls] }),
  entry("echo", plain, 3, { GetWays: [shipCalls] }),
  entry("letter", plain, 6, { GetWays: [wheel, store], NeedDiamond: diamondPrices[item.letter] }),

  entry("primedGuns", boost, 3, { NeedGold: helpPrice, ItemEffectArray: [effect(changesPickupRate, pickup.power, 30)] }),
  entry("repairFoam", boost, 3, { NeedGold: helpPrice, ItemEffectArray: [effect(changesPickupRate, pickup.repair, 1500)] }),
  entry("spareCharge", boost, 4, { NeedDiamond: 20, ItemEffectArray: [effect(changesPickupRate, pickup.salvo, 600)] }),
  entry("trickTin", boost, 3, { NeedGold: helpPrice, ItemEffectArray: [effect(changesPickupRate, pickup.interference, 1000)] }),
  entry("corkFenders", boost, 3, { NeedGold: helpPrice, ItemEffectArray: [effect(changesPickupRate, pickup.block, 800)] }),
  entry("spareShield", boost, 4, { NeedDiamond: 20, ItemEffectArray: [effect(changesPickupRate, pickup.shield, 600)] }),

  ...[["lamplighter", bosses], ["kestrel"], ["thistle", bosses], ["anvil"]].flatMap(([who, ...more]) => [plans(who, ...more), finished(who)]),
  ...wingmen.flatMap(who => [pieces(who), escort(who)]),
  ...pilots.flatMap(who => [badges(who), member(who)]),

  // Goods that smugglers trade, and small things that people on the voyages ask for
  entry("glass", plain, 1, { GetWays: [exploring] }),
  entry("fog", plain, 2, { GetWays: [exploring] }),
  entry("thunder", plain, 3, { GetWays: [exploring] }),
  ...["pencil", "sheet", "honey", "button"].map(name => entry(name, plain, 2, { GetWays: [exploring] })),

  crate("smallCrate", 2),
  crate("crate", 4),
  crate("largeCrate", 6),
  entry("equipmentCrate", pack, 4, {
    Sprite: "item_crate", ItemEffectArray: [effect(contents, item.gold, 500), effect(contents, equipmentFinds(1)[0].item, 1)],
  }),

  // Boxes of the infinity mode, and toolboxes with a piece of equipment
  ...["plainBox", "rareBox", "ultraBox"].map((name, i) => entry(name, sameFromPool, 2 + 2 * i, { Des: "Item_box_Des", ItemEffectArray: [effect(fromPool, 41 + i)] })),
  ...range(1, 3).map(rare => entry(`toolbox${rare}`, sameFromPool, 2 * rare, { Name: "Item_toolbox", Des: "Item_toolbox_Des", Sprite: "item_toolbox", ItemEffectArray: [effect(fromPool, 20 + rare)] })),

  // Containers whose content is drawn at random. Parcels draw from their own list. If several bundles are opened at once, one draw counts for all of them, while each bottle has a draw of its own.
  entry("parcel", oneOfSome, 3, {
    ItemEffectArray: [effect(someItem, `${item.gold}_800_50`, `${item.notes}_3_60`, `${item.diamond}_20_10`)],
  }),
  entry("bundle", sameFromPool, 4, { ItemEffectArray: [effect(fromPool, 32)] }),
  entry("bottle", eachFromPool, 5, { ItemEffectArray: [effect(fromPool, 33)] }),

  // Boxes for won matches, and the pools from which their additional content is drawn
  ...winBoxes.map(({ name, gold }, i) => entry(name, pack, 2 + 2 * i, {
    Des: "Item_winBox_Des", ItemEffectArray: [[item.gold, gold], [item.winHelp, 1], [item.winFind, 1]].map(thing => effect(contents, ...thing)),
  })),
  entry("lightBox", pack, 4, { Des: "Item_winBox_Des", ItemEffectArray: [[item.gold, lightGold], [item.lightHelp, 1], [item.winFind, 1]].map(thing => effect(contents, ...thing)) }),
  ...[["winHelp", helpPool], ["winFind", findPool], ["lightHelp", lightHelpPool]].map(([name, pool]) => entry(name, sameFromPool, 3, { Name: "Item_winBox1", Des: "Item_winBox_Des", Sprite: "item_winBox1", ItemEffectArray: [effect(fromPool, pool)] })),

  ...equipmentSuits.flatMap(suit => suit.pieces.map(piece => ({
    id: piece.item,
    Type: equipment,
    Name: piece.name,
    Des: `Suit_${suit.name}_Des`,
    Sprite: piece.icon,
    Rate: suit.rare,
    Max: 999,
    ItemEffectArray: [effect(fixedEquipment, piece.id)],
  }))),

  ...products.map(({ id, price, effects }) => ({
    id: 90000 + id, Type: plain, Name: "Item_product", Des: "Item_product_Des", Sprite: "item_parcel", Rate: 4, AutoConsume: true, NeedDiamond: price, ItemEffectArray: effects.map(one => effect(...one)),
  })),
];
