// The screens that missions open, and the texts on the cards of missions that announce these screens.

// All other screens are open from the start. A player usually wins three to four missions in a day, so each mission opens at most three features, with all their screens.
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

// The button on the home screen leads players through the harder tracks of a planet before it leads to the next planet. So these missions on harder tracks open some screens sooner.
const openedSooner = {
  1104: [UIEnum.LuckyDrawUI],
  1107: [UIEnum.PieceStoreUI],
  1110: [UIEnum.BetaModeUI, UIEnum.PvpMainUI],
  1205: [UIEnum.DP_VIP],
  2106: [UIEnum.PilotShopUI],
};

// The texts on the cards of missions, with the screens that each text announces. A text is shown for the mission that opens all of these screens.
const promised = {
  Opens_equipment: [UIEnum.EquipmentUI],
  Opens_stars: [UIEnum.ShipUpStarUI, UIEnum.MilitaryRankUI],
  Opens_sweeps: [UIEnum.SweepTipUI, UIEnum.BossMainUI],
  Opens_wingmen: [UIEnum.WingmanCustomUI],
  Opens_runs: [UIEnum.ResourceChallengeUI, UIEnum.PilotMainUI],
  Opens_lane: [UIEnum.EndlessMainUI],
  Opens_tracks: [UIEnum.SelectMissionMode, UIEnum.PassCheckUI],
  Opens_farWaters: [UIEnum.ExploreUI],
  Opens_tides: [UIEnum.InfinityMode],
  Opens_wheel: [UIEnum.LuckyDrawUI],
  Opens_duels: [UIEnum.PvpMainUI],
  Opens_offers: [UIEnum.DailyPackageUI, UIEnum.ConPackUI],
  Opens_calls: [UIEnum.CallOfShipMainUI],
  Opens_shipParts: [UIEnum.PieceStoreUI],
  Opens_starBank: [UIEnum.StellarBank],
  Opens_lastLight: [UIEnum.SurPvp],
  Opens_cases: [UIEnum.EquipmentBoxUI],
  Opens_privilege: [UIEnum.DP_VIP],
  Opens_pilotStore: [UIEnum.PilotShopUI],
  Opens_ladder: [UIEnum.NewInfinityUI],
};
const promiseOf = mission => {
  const opened = [...openedBy[mission] ?? [], ...openedSooner[mission] ?? []];
  return mission === autopilotSooner ? "Opens_autopilot" : Object.keys(promised).find(words => promised[words].every(screen => opened.includes(screen)));
};

for (const words of Object.keys(promised))
  if (!Object.keys({ ...openedBy, ...openedSooner }).some(mission => promiseOf(mission) === words))
    fail(`no mission opens all screens that the text '${words}' promises`);
