// The screens of the game as places to go, and the mission that opens each.

export const names = { LevelLimit: "Mission", Name: "text", Sprite: "sprite" };

// The numbers of "UIEnum", beginning with 0.
const screens = [
  "None", "ChallengeUI", "ShipCustomUI", "SelectMissionUI", "EquipmentUI", "ShopUI", "MisiionPrepareUI", "ShipUpStarUI", "AdvancedSuccessUI", "WingmanCustomUI",
  "GetShipUI", "EndlessMainUI", "EndlessModeInfoUI", "BossMainUI", "SupplyBoxUI", "EquipmentBoxUI", "DiamondShopUI", "AchievementUI", "DailyQuestUI", "EnergyObtainUI",
  "LoginRewardUI", "EndlessRewardUI", "BossRewardUI", "LTGiftPackUI", "GameHistoryUI", "PassCheckUI", "DailyPackageUI", "FirstChargeUI", "HangupUI", "EquipDecomposeUI",
  "EquipUpLevelUI", "SweepTipUI", "ConPackUI", "PassRewards", "StellarBank", "OnlineReward", "ExploreUI", "FuelObtain", "MilitaryRankUI", "WMControl",
  "DP_WeeklyAD", "DP_PayPack", "DP_VIP", "CarryStore", "ResourceChallengeUI", "ChallengeModel21", "ChallengeModel22", "ChallengeModel23", "SelectMissionMode", "InfinityMode",
  "PvpMainUI", "BetaModeUI", "TryConPackUI", "CallOfShipMainUI", "CallOfShipPackUI", "CallOfShipDailyUI", "CallOfShipShopUI", "SevenDayChallengeUI", "PassFundUI", "PieceStoreUI",
  "NewInfinityUI", "AutoBattlePack", "NIPassRewardUI", "PilotMainUI", "PilotDrawUI", "PilotShopUI", "SurPvp", "LuckyDrawUI",
];

// Everything else is open from the start.
const openedBy = {
  1001: ["LoginRewardUI", "OnlineReward"],
  1002: ["ShopUI", "HangupUI", "AchievementUI"],
  1003: ["EquipmentUI", "EquipUpLevelUI", "SupplyBoxUI", "DailyQuestUI"],
  1004: ["ShipUpStarUI", "EquipmentBoxUI", "EquipDecomposeUI"],
  1005: ["ChallengeUI", "BossMainUI", "BossRewardUI", "SweepTipUI"],
  1006: ["WingmanCustomUI", "MilitaryRankUI"],
  1007: ["ResourceChallengeUI", "ChallengeModel21", "ChallengeModel22", "ChallengeModel23", "PilotMainUI", "PilotDrawUI", "PilotShopUI"],
  1008: ["EndlessMainUI", "EndlessModeInfoUI", "EndlessRewardUI"],
  1009: ["PvpMainUI", "SurPvp"],
  1010: ["SelectMissionMode", "InfinityMode", "ExploreUI", "FuelObtain", "BetaModeUI"],
  3010: ["NewInfinityUI", "NIPassRewardUI"],
};

// Buttons that lead to a screen from elsewhere, above all from an item that is missing
const buttons = {
  SelectMissionUI: ["Jump_missions", "mission_battle"],
  ShopUI: ["Jump_shop", "item_gold"],
  BossMainUI: ["Jump_bosses", "mission_boss"],
  SupplyBoxUI: ["Jump_supplies", "item_crate"],
  EnergyObtainUI: ["Jump_energy", "item_energy"],
  HangupUI: ["Jump_rest", "item_log"],
  PilotDrawUI: ["Jump_pilots", "item_letter"],
};

export default screens.map((screen, number) => ({
  id: number + 1,
  CName: screen,
  EnumCount: number,
  Name: buttons[screen]?.[0],
  Sprite: buttons[screen]?.[1],
  LevelLimit: Number(Object.keys(openedBy).find(mission => openedBy[mission].includes(screen)) ?? 0),
}));
