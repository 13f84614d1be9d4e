// Every daily value, and what it is set back to. The game logs an error for a value without a row here, because nothing would set it back.

const latest = { TimerWeek: 7, TimerHour: 23, TimerMinute: 59, TimerSecond: 59 };

export const demands = {
  Type: must.oneOf(0, 1),
  // One part out of its range is enough to reject the time: an hour of 23 passes, 24 does not.
  TimerCount: (time = {}) => Object.entries(latest).some(([part, most]) => must.within(0, most)(time[part])) && "should be a time of the day",
  // A missing CompareKey counts as an empty one. Rows without a Type, such as those in byFeature,
  // need none.
  CompareKey: (countdown = "", i, _, rows) => rows[i].Type === 1 && !countdown && "should name the countdown",
};

/**
 * Turns short lists into full rows that share one countdown. Values go by position and defaults
 * fill only what is left out, so a row that needs just the fourth one must still write the second
 * and third, as the VideoUses rows do.
 */
const at = (CompareKey, values) => values.map(([TimerKey, TimerKeyNum = 0, RedDotKey = RedDotType.None, TimerMsgKey = ""]) =>
  ({ Type: 1, CompareKey, TimerKey, TimerKeyNum, RedDotKey, TimerMsgKey, isActive: true }));

/**
 * A lone name is set back to 0 without a red dot; "SmallBoxLeftNum" goes back to 5 and names its
 * dot.
 */
const midnight = at("CD_TimeRefreshZero", [
  ["DailyEnter"],
  ["D_BattleItem"],
  ["D_MiddleBoxBuyCount"],
  ["D_MiddleBoxTenBuyCount"],
  ["D_LargeBoxBuyCount"],
  ["D_LargeBoxTenBuyCount"],
  ["D_EBoxSmallBuyCount"],
  ["D_EBoxMiddleBuyCount"],
  ["D_EBoxMiddleTenBuyCount"],
  ["D_EBoxLargeBuyCount"],
  ["CD_InsertAD"],
  ["EndlessRedDotHasShow"],
  ["ExploreHonorShopRefreshCount"],
  ["SurPvpShareFlag"],
  ["SurPvpDailyCount", 0, RedDotType.SurPvpPlay],
  ["SurPvpDailyRewardCount"],
  ["FreeDiamondLastNum", 5, RedDotType.Shop_DiamondFree],
  ["SmallBoxLeftNum", 5, RedDotType.Shop_SupplyBoxFree],
  ["ActivityWheelTime", 1],
  ["ActivityWheelADTime", 1],
  ["Daily_ChallengeCount_0", 2, RedDotType.Endless_PlayTime],
  ["Daily_ChallengeCount_1", 2, RedDotType.Boss_PlayTime],
  ["Daily_ADChallengeBossCount", 2],
  ["DailyGetExpLeftTimes", 5],
  ["LTDailyTimes", 2],
  // Buttons whose row in VideoBtnConfig.json has `TimesADay`
  ...[4006, 5201, 5401].map(video => [`VideoUses_${video}`, 0, RedDotType.None, "UseNonAd"]),
]);

/**
 * These follow another countdown than the rows above, so moving a row between the two lists
 * changes when its value is set back.
 */
const morning = at("CD_TimeRefreshFour", [
  ["EBPBox_EquipmentBoxSmall", 5, RedDotType.Shop_EquipmentBoxFree, "RefreshEquipmentBox"],
  ["RedDot_ADPack", 1],
  ["RedDot_DailyPack", 1, RedDotType.VIPPack],
  ["LuckyDraw_DailyCostCount", 0, RedDotType.LuckyDrawFree],
  ["InfinityBoxCount"],
  ["InfinityBoxWaiting"],
]);

// These are set back by their own features, or go on counting. In saved data an id may follow the name.
const byFeature = [
  "D_ADGoldTimes", "DSResetCount", "HasDSReset", "DailyEnergyObtainCount", "DailyFuelObtainCount", "CD_BattleBuffFreeTime", "TodayRewardsHasShow",
  "Daily_ShipLevelUpADCount", "Daily_WingmanLevelUpADCount", "Daily_EquipLevelUpADCount",
  "loginDay", "LuckyDraw_AccumulateCount", "DailySweepCount_", "Daily_RSChallengeCount_", "Daily_ADRSChallengeCount_", "D_BattleItem_AD_", "SendRankRwd",
  "IsSmallBoxFree", "IsLargeBoxFree", "IsEBoxSmallFree", "IsEBoxMiddleFree", "IsEBoxLargeFree", "LTGiftPackHasSet_", "PieceFree", "PiecePack", "PilotFree", "PilotPack", "LT_R_", "PB", "RedDot_Shop_Special",
  "EachPackGetLimitCount_", "ADWeekPackLeftTimes", "ADWeekPackHeapCount", "RedDot_FreePack_", "PPObtainState", "RechargeTag", "RechargeCount", "RechargeDay",
  "OnlineRewardID_", "OnlineTimeState_", "PvpDailyFreeBattleCount", "PvpDailyGetRewardCount",
  "SurPvpWinTime", "SurPvpShareTime", "SurPvpRewardState",
].map(TimerKey => ({ TimerKey, isActive: false }));

/**
 * Each pack in dayPacks gets its own row, with its NumKey at the end of the key: 3 gives
 * "DailyPackFreeCount3".
 */
const freePacks = () => at("CD_TimeRefreshFour", dayPacks.map(pack => [`DailyPackFreeCount${pack.NumKey}`, 0, RedDotType.ADPack]));

/**
 * Ids come from the place in the joined list, starting at 1 for "DailyEnter", so a row added in
 * the middle shifts the ids of all rows after it.
 */
export default [...midnight, ...morning, ...freePacks(), ...byFeature].map((row, i) => ({ id: i + 1, ...row }));
