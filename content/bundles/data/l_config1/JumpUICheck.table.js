// The screens of the game as places to go, and the mission that opens each.

export const names = { LevelLimit: "Mission", Name: "text", Sprite: "sprite" };

// Everything else is open from the start. Three to four missions are a day's, and from the third day on none opens more than five windows.
const openedBy = {
  1001: [UIEnum.LoginRewardUI, UIEnum.OnlineReward],
  1002: [UIEnum.ShopUI, UIEnum.DiamondShopUI, UIEnum.HangupUI, UIEnum.SevenDayChallengeUI],
  1003: [UIEnum.EquipmentUI, UIEnum.EquipUpLevelUI, UIEnum.DailyQuestUI, UIEnum.AchievementUI, UIEnum.GameHistoryUI],
  1004: [UIEnum.ShipUpStarUI, UIEnum.EquipDecomposeUI, UIEnum.MilitaryRankUI],
  1005: [UIEnum.SupplyBoxUI, UIEnum.ChallengeUI, UIEnum.BossMainUI, UIEnum.BossRewardUI, UIEnum.SweepTipUI],
  1006: [UIEnum.WingmanCustomUI],
  1007: [UIEnum.ResourceChallengeUI, UIEnum.ChallengeModel21, UIEnum.ChallengeModel22, UIEnum.ChallengeModel23, UIEnum.PilotMainUI, UIEnum.PilotDrawUI],
  1008: [UIEnum.EndlessMainUI, UIEnum.EndlessModeInfoUI, UIEnum.EndlessRewardUI],
  1010: [UIEnum.SelectMissionMode, UIEnum.PassCheckUI, UIEnum.PassFundUI],
  2001: [UIEnum.ExploreUI, UIEnum.FuelObtain, UIEnum.CarryStore],
  2002: [UIEnum.InfinityMode, UIEnum.BetaModeUI],
  2003: [UIEnum.LuckyDrawUI],
  2004: [UIEnum.PvpMainUI],
  2005: [UIEnum.DailyPackageUI, UIEnum.DP_WeeklyAD, UIEnum.ConPackUI, UIEnum.TryConPackUI, UIEnum.LTGiftPackUI],
  2006: [UIEnum.DP_PayPack, UIEnum.CallOfShipMainUI, UIEnum.CallOfShipPackUI, UIEnum.CallOfShipDailyUI, UIEnum.CallOfShipShopUI],
  2007: [UIEnum.PieceStoreUI],
  2008: [UIEnum.StellarBank],
  2009: [UIEnum.SurPvp],
  2010: [UIEnum.EquipmentBoxUI],
  3001: [UIEnum.DP_VIP],
  3005: [UIEnum.PilotShopUI],
  3010: [UIEnum.NewInfinityUI, UIEnum.NIPassRewardUI],
};

// Home's button leads through harder tracks before it leads to the next planet. Whoever flies there finds these sooner.
const openedSooner = {
  1104: [UIEnum.LuckyDrawUI],
  1107: [UIEnum.PieceStoreUI],
  1110: [UIEnum.BetaModeUI, UIEnum.PvpMainUI],
  1205: [UIEnum.DP_VIP],
  2106: [UIEnum.PilotShopUI],
};

// Buttons that lead to a screen from elsewhere, above all from an item that is missing
const buttons = {
  [UIEnum.SelectMissionUI]: ["Jump_missions", "mission_battle"],
  [UIEnum.PassRewards]: ["PassReward_Title", "icon_xingxing3"],
  [UIEnum.ShopUI]: ["Jump_shop", "item_gold"],
  [UIEnum.DiamondShopUI]: ["Jump_diamonds", "item_diamond"],
  [UIEnum.BossMainUI]: ["Jump_bosses", "mission_boss"],
  [UIEnum.SupplyBoxUI]: ["Jump_supplies", "item_parcel"],
  [UIEnum.EquipmentBoxUI]: ["Jump_cases", "item_caseKey"],
  [UIEnum.EnergyObtainUI]: ["Jump_energy", "item_energy"],
  [UIEnum.HangupUI]: ["Jump_rest", "item_log"],
  [UIEnum.PilotDrawUI]: ["Jump_pilots", "item_letter"],
  [UIEnum.CallOfShipMainUI]: ["Event_call", "item_signal"],
};

const screens = Object.entries(UIEnum).map(([CName, screen]) => ({
  id: wayTo(screen),
  CName,
  EnumCount: screen,
  Name: buttons[screen]?.[0],
  Sprite: buttons[screen]?.[1],
  LevelLimit: Number(Object.keys(openedBy).find(mission => openedBy[mission].includes(screen)) ?? 0),
}));

// A screen with two rows opens with whichever mission is won first.
const sooner = Object.entries(openedSooner).flatMap(([mission, opened]) => opened.map(screen => ({ id: 100 + wayTo(screen), EnumCount: screen, LevelLimit: Number(mission) })));

export default [...screens, ...sooner];
