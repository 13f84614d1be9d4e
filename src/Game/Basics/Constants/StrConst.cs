/*
 * Keeps in one place the names under which values are saved, events are sent and pictures are
 * found, so that code which writes a name and code which reads it can't differ by a letter. A
 * constant is a whole name, a beginning that the caller completes, or a template for
 * string.Format. The methods at the end turn a number into a name by calculation alone; they look
 * up no saved value and load no picture. Nothing here has state, so the order of calls is free.
 * The values must stay unchanged, because a changed key no longer finds what was saved under the
 * old one.
 */
namespace Proj_pavik;

/// <summary>Keys of saved values, and parts of the names of pictures.</summary>
public static class StrConst
{
    /// <summary>
    /// A const is copied into the calling code when that is compiled, so an assembly built with the
    /// old value keeps it until it is rebuilt.
    /// </summary>
    public const string P_M1 = "P_M1";
    public const string P_M2 = "P_M2";
    public const string P_MS1 = "P_MS1";
    public const string P_MS2 = "P_MS2";
    public const string P_MS3 = "P_MS3";
    public const string P_MS4 = "P_MS4";
    public const string P_MS5 = "P_MS5";
    /// <summary>
    /// An entry saved under one of the old_ keys isn't found through P_MS1 to P_MS5, because the
    /// values differ. This one is also the beginning of MissionStar_PassTime in old_P_MS5, so
    /// compare whole keys; a test with StartsWith would match both.
    /// </summary>
    public const string old_P_MS1 = "MissionStar_Pass";
    public const string old_P_MS2 = "MissionStar_KillEnemy";
    public const string old_P_MS3 = "MissionStar_BeHit";
    public const string old_P_MS4 = "MissionStar_LeftHP";
    public const string old_P_MS5 = "MissionStar_PassTime";
    public const string old_P_M1 = "P_Mission_Pass_";
    public const string old_P_M2 = "MissionFinish_";
    /// <summary>
    /// The underscore at the end separates the beginning from what is appended: 3 gives LT_R_3. The
    /// constant's name doesn't show it, so look at the value before using a constant as a whole
    /// key.
    /// </summary>
    public const string LT_Reward = "LT_R_";
    public const string LT_CD = "LT_CD_";
    public const string DailyEnter = "DailyEnter";
    public const string PilotFree = "PilotFree";
    public const string PilotPack = "PilotPack";
    public const string PilotPackDay = "PilotPackDay";
    public const string PilotExp_ = "PilotExp_";
    public const string HasPilotPack = "HasPilotPack";
    public const string PilotDrawRewardClaimNum = "PilotDrawRewardClaimNum";
    public const string RedDot_FreePack_ = "RedDot_FreePack_";
    public const string RedDot_ADPack = "RedDot_ADPack";
    /// <summary>
    /// The value says DailyPack where the name says VIPPack. Look for RedDot_DailyPack when
    /// searching saved data.
    /// </summary>
    public const string RedDot_VIPPack = "RedDot_DailyPack";
    public const string RedDotSeenPrefix = "RedDot_Seen_";
    public const string RedDot_Reset = "RedDot_Reset";
    public const string DailySweepCount = "DailySweepCount_";
    public const string MissionRewardADnum = "MissionRewardADnum_";
    public const string InfinityBoxCount = "InfinityBoxCount";
    /// <summary>
    /// The value ends in Waiting, so the text of the constant's name doesn't turn up among the
    /// saved keys.
    /// </summary>
    public const string PendingInfinityBoxCount = "InfinityBoxWaiting";
    /// <summary>
    /// With 3 in the gap, string.Format gives icon_nandu3, and the next template gives
    /// icon_nandu3xz. Without formatting, the braces would stay in the name.
    /// </summary>
    public const string InfintyDif = "icon_nandu{0}";
    public const string InfintyDifSelect = "icon_nandu{0}xz";
    public const string MissionFinishRwd_ = "MissionFinishRwd_";
    public const string BattleBuffId_ = "BattleBuffId_";
    public const string CurrentWaveIndex = "CurrentWaveIndex";
    public const string TimerResetPrefix = "TimerReset_";
    public const string SecondGap = "SecondGap";
    public const string FirstGame = "FirstGame";
    public const string FirstEnterGame = "FirstEnterGame";
    public const string FirstBigSkill = "FirstBigSkill";
    public const string OnlineTime = "OnlineTime";
    /// <summary>
    /// Ends in a slash so that a name can be appended directly.
    /// </summary>
    public const string EffectPath = "Effect/Scene/";
    /// <summary>
    /// GetShipStarByStar returns names from another pair, which begin with icon_, and doesn't use
    /// these two constants. Changing them leaves its result as it is.
    /// </summary>
    public const string starDark = "zhanji_xingxing1";
    public const string starLight = "zhanji_xingxing2";
    /// <summary>
    /// GetItemBoxNameByRare puts this before a number. GetPilotItemBg spells out the same beginning
    /// in its own results, so a new beginning has to be entered in both places.
    /// </summary>
    public const string itemBoxPremix = "wpk_";
    /// <summary>
    /// Asks whether to go on with a fusion for which lower attributes were chosen. This is finished
    /// Chinese text, not a key for LangModule like those that DateTools uses, so it doesn't change
    /// with the player's language.
    /// </summary>
    public const string mixTipStr = "当前选择了较低属性进行融合,是否继续操作";
    /// <summary>
    /// Asks for confirmation because the equipment to be dismantled includes some that can be worn.
    /// The next text differs in one word: there it is equipment that can be fused.
    /// </summary>
    public const string decomposeTip1Str = "分解的设备中存在可穿戴的设备,是否确定要进行分解?";
    public const string decomposeTip2Str = "分解的设备中存在可融合的设备,是否确定要进行分解?";
    public const string HasGetEquipPrefix = "GetEM_";
    public const string EquipCount_Rare_ = "EquipCount_Rare_";
    public const string HasGetSuitPrefix = "GetSuit_";
    public const string EquipSlotLevelStepPrefix = "EquipSlotLevel_";
    public const string RefreshBossTime = "RefreshBossTime";
    public const string RedDot_Shop_Special = "RedDot_Shop_Special";
    public const string SetMyColor = "<color={0}>{1}</color>";
    /// <summary>
    /// The percent sign belongs to the template, so the third argument is the bare number: 15 gives
    /// 15%. The sign and the wide colon stand outside the colour tag and keep the colour of the
    /// surrounding text.
    /// </summary>
    public const string SetMyTips = "<color={0}>{1}</color>：{2}%";
    /// <summary>
    /// Has no separator: 7 gives PB7. Appending two numbers would be ambiguous, since 1 and 12 give
    /// the same key as 11 and 2.
    /// </summary>
    public const string ProductBoughtCountPrefix = "PB";
    /// <summary>
    /// With nameof, the value follows the identifier. Renaming this constant or the next one
    /// therefore changes the key as well, which doesn't happen with the strings that are written
    /// out.
    /// </summary>
    public const string PurchaseCount = nameof(PurchaseCount);
    public const string PurchaseCountUSA = nameof(PurchaseCountUSA);
    /// <summary>
    /// The underscore keeps this family apart from the next: 4 gives DSGoods_4 here and
    /// DSGoodsState_4 there, and neither beginning is contained in the other.
    /// </summary>
    public const string DailySourceGoodsPrefix = "DSGoods_";
    public const string DailySourceGoodsStatePrefix = "DSGoodsState_";
    public const string HasResetDailySource = "HasDSReset";
    public const string NextDailySourceResetTime = "NextDSTime";
    public const string DailySourceResetCount = "DSResetCount";
    public const string FreeDiamondLastNum = "FreeDiamondLastNum";
    public const string SmallBoxLeftNum = "SmallBoxLeftNum";
    public const string SmallBoxRefreshTimer = "SmallBoxRefreshTimer";
    public const string IsSmallBoxFree = "IsSmallBoxFree";
    public const string LargeBoxRefreshTimer = "LargeBoxRefreshTimer";
    public const string IsLargeBoxFree = "IsLargeBoxFree";
    public const string SupplyCountSmall = "SupplyCountSmall";
    public const string SupplyCountMiddle = "SupplyCountMiddle";
    public const string SupplyCountLarge = "SupplyCountLarge";
    public const string IsMiddleBoxFree = "IsMiddleBoxFree";
    /// <summary>
    /// Appending 1 gives EBPBox_1. Keys such as EBPBoxFreeTimerSmall have no underscore at that
    /// place, so a search for this beginning doesn't reach them.
    /// </summary>
    public const string EquipmentBoxPrefix = "EBPBox_";
    public const string EquipmentBoxFreeCountTimer = "EBPBoxFreeCountTimer";
    public const string EquipmentBoxFreeTimerSmall = "EBPBoxFreeTimerSmall";
    public const string EquipmentBoxCountSmall = "EBPBoxCountSmall";
    public const string IsEBoxSmallFree = "IsEBoxSmallFree";
    public const string EquipmentBoxFreeTimerMiddle = "EBPBoxFreeTimerMiddle";
    public const string EquipmentBoxCountMiddle = "EBPBoxCountMiddle";
    public const string IsEBoxMiddleFree = "IsEBoxMiddleFree";
    public const string EquipmentBoxFreeTimerLarge = "EBPBoxFreeTimerLarge";
    public const string EquipmentBoxCountLarge = "EBPBoxCountLarge";
    public const string IsEBoxLargeFree = "IsEBoxLargeFree";
    public const string EquipmentBoxLuckyValue = "EquipmentBoxLuckyValue_";
    /// <summary>
    /// The value ends in Luck, not Seed, and is a different key from EquipmentBoxLuckyValue_.
    /// </summary>
    public const string EquipmentBoxRewardSeed = "EquipmentBoxRewardLuck";
    public const string EquipmentBoxPorgressRewardID = "EquipmentBoxPorgressRewardID";
    public const string EquipmentBoxPorgressRewardNum = "EquipmentBoxPorgressRewardNum";
    public const string EquipmentBoxPorgressRewardCount = "EquipmentBoxPorgressRewardCount";
    public const string EquipmentBoxPorgressRewardType = "EquipmentBoxPorgressRewardType";
    /// <summary>
    /// A whole key that is also the beginning of D_BattleItem_AD_, so only a comparison of the full
    /// text tells the two apart.
    /// </summary>
    public const string D_BattleItem = "D_BattleItem";
    public const string D_BattleItem_AD_ = "D_BattleItem_AD_";
    public const string D_MiddleBoxBuyCount = "D_MiddleBoxBuyCount";
    public const string D_MiddleBoxTenBuyCount = "D_MiddleBoxTenBuyCount";
    public const string D_LargeBoxBuyCount = "D_LargeBoxBuyCount";
    public const string D_LargeBoxTenBuyCount = "D_LargeBoxTenBuyCount";
    public const string D_EBoxSmallBuyCount = "D_EBoxSmallBuyCount";
    public const string D_EBoxMiddleBuyCount = "D_EBoxMiddleBuyCount";
    public const string D_EBoxMiddleTenBuyCount = "D_EBoxMiddleTenBuyCount";
    public const string D_EBoxLargeBuyCount = "D_EBoxLargeBuyCount";
    public const string D_ADGoldTimes = "D_ADGoldTimes";
    public const string DailyEnergyObtainCount = "DailyEnergyObtainCount";
    public const string DailyFuelObtainCount = "DailyFuelObtainCount";
    public const string VideoUseCountPrefix = "VideoUses_";
    public const string PvpDailyFreeBattleCount = "PvpDailyFreeBattleCount";
    public const string PvpDailyGetRewardCount = "PvpDailyGetRewardCount";
    public const string DailyLoginGame = "DailyLoginGame";
    public const string ActivityLevelData = "ALData";
    public const string AchievementStatePrefix = "AchievementState_";
    public const string DailyQuestStatePrefix = "DailyQuestState_";
    public const string DailyQuestUnlockPrefix = "DailyQuestUnlock_";
    /// <summary>
    /// Here the word Prefix is part of the value: 3 gives DailyActivityStatePrefix_3, whereas
    /// AchievementStatePrefix gives AchievementState_3. Shortening the value would lose touch with
    /// entries already saved.
    /// </summary>
    public const string DailyActivityStatePrefix = "DailyActivityStatePrefix_";
    public const string DailyActivityBoxIdPrefix = "DailyActivityBoxIdPrefix_";
    public const string ActivityWheelTime = "ActivityWheelTime";
    public const string ActivityWheelADTime = "ActivityWheelADTime";
    public const string LoginRewardStatePrefix = "LoginRewardStatePrefix";
    public const string TodayRewardsHasShow = "TodayRewardsHasShow";
    public const string LoginRewardRefreshTimer = "LRRefreshTimer";
    public const string FirstLoginTime = "FirstLoginTime";
    public const string LastLoginIndex = "LastLoginIndex";
    public const string SurPvpDailyCount = "SurPvpDailyCount";
    public const string SurPvpDailyRewardCount = "SurPvpDailyRewardCount";
    public const string SurPvpShareTime = "SurPvpShareTime";
    public const string SurPvpShareFlag = "SurPvpShareFlag";
    public const string SurPvpRewardState = "SurPvpRewardState";
    public const string SurPvpWinTime = "SurPvpWinTime";
    public const string LTDailyTimes = "LTDailyTimes";
    public const string LTGiftPackLeftTimePrefix = "LTGiftPackLeftTimePrefix";
    /// <summary>
    /// Ends in an underscore, unlike LTGiftPackLeftTimePrefix. With 5 appended, the keys are
    /// LTGiftPackHasSet_5 and LTGiftPackLeftTimePrefix5.
    /// </summary>
    public const string LTGiftPackHasSet = "LTGiftPackHasSet_";
    public const string LTGiftPackSpawnPrefix = "LTGiftPackSpawnPrefix";
    public const string LTGiftPackFirstShowPrefix = "LTGiftPackFirstShowPrefix";
    public const string LTGiftPackSelectedBelong = "LTGiftPackSelectedBelong";
    public const string LTGiftPackSelectedIndex = "LTGiftPackSelectedIndex";
    public const string InfinityLastDif = "InfinityLastDif";
    public const string DailyChallengeCount = "Daily_ChallengeCount_";
    public const string DailyRSChallengeCount = "Daily_RSChallengeCount_";
    /// <summary>
    /// Complete as it stands, while the two values before it end in an underscore and leave room
    /// for a suffix.
    /// </summary>
    public const string DailyRefreshBossCount = "Daily_RefreshBossCount";
    public const string DailyADChallengeBossCount = "Daily_ADChallengeBossCount";
    public const string DailyADRSChallengeCount = "Daily_ADRSChallengeCount_";
    public const string RefreshBoss = "RefreshBoss";
    public const string SendRankRwd = "SendRankRwd";

    /// <summary>An event. Carries the level of the endless lane that was chosen (int).</summary>
    public const string ChangeLevel = "ChangeLevel";

    /// <summary>An event. Carries the voyage that was chosen (int).</summary>
    public const string ChangeChapter = "ChangeChapter";

    public const string LastBossSelect = "LastBossSelect";
    public const string LastBossDegree = "LastBossDegree";
    public const string BeatSingleBossDegree = "BeatSingleBossDegree_";
    public const string LastRSDegree = "LastRSDegree_";
    public const string BossFirstKillReward = "BossFirstKillReward_";
    public const string BeatSingleBossCount = "BeatSingleBossCount_";
    public const string BeatAllBossCount = "BeatAllBossCount_";
    public const string GetBossReward = "GetBossReward_";
    /// <summary>
    /// The value contains New, so an entry saved as GetBossRwdStep_4 isn't found through this
    /// constant; the key for 4 is GetBossRwdStepNew_4.
    /// </summary>
    public const string GetBossRwdStep = "GetBossRwdStepNew_";
    public const string EndlessRedDotHasShow = "EndlessRedDotHasShow";
    public const string GetBossSkill = "GetBossSkill_";
    public const string CurBossID = "CurBossID_";
    public const string MilitaryRankGetExpCount = "MilitaryRank_GetExpCount";
    public const string ExploreChapterChangeCount = "ExploreChapterChangeCount";
    public const string ExploreChapterADChangeCount = "ExploreChapterADChangeCount";
    public const string ExploreHonorShopRefreshCount = "ExploreHonorShopRefreshCount";
    public const string ShipLevelUpADCount = "Daily_ShipLevelUpADCount";
    public const string WingmanLevelUpADCount = "Daily_WingmanLevelUpADCount";
    public const string EquipLevelUpADCount = "Daily_EquipLevelUpADCount";
    public const string AllExp_ = "AllExp_";
    public const string MedalRwdState_ = "MedalRwdState_";
    public const string MedalMissionState_ = "MedalMissionState_";
    public const string IsRecordMissionProgress_ = "IsRecordMissionProgress_";
    public const string MedalMissionInitProgress_ = "MedalMissionInitProgress_";
    public const string MedalQualify_ = "MedalQualify_";
    public const string EachPackGetLimitCount_ = "EachPackGetLimitCount_";
    public const string ADWeekPackLeftTimes = "ADWeekPackLeftTimes";
    public const string ADWeekPackHeapCount = "ADWeekPackHeapCount";
    public const string InitPackStepProgress_ = "InitPackStepProgress_";
    public const string CurStepRwdProgress_ = "CurStepRwdProgress_";
    public const string StepPackState_ = "StepPackState_";
    public const string PPObtainState = "PPObtainState";
    public const string PrivilegeRewardsLeft = "PPRewardsLeft";
    public const string DailyGetExpLeftTimes = "DailyGetExpLeftTimes";
    public const string RechargeTag = "RechargeTag";
    public const string RechargeState = "RechargeState";
    public const string RechargeCount = "RechargeCount";
    public const string RechargeDay = "RechargeDay";
    public const string RechargeDaily = "RechargeDaily";
    public const string SevenDaySignShow = "SevenDaySignShow";
    public const string FirstLoginDay = "FirstLoginDay";
    public const string DailySign = "DailySign";
    public const string SevenSignExtraReward = "SevenSignExtraReward";
    public const string SevenSignScore = "SevenSignScore";
    /// <summary>
    /// Begins with a small letter, as lastLoginTime does. A dictionary such as the one in
    /// DataRegister distinguishes case, so LoginDay would be another entry.
    /// </summary>
    public const string loginDay = "loginDay";
    public const string lastLoginTime = "lastLoginTime";
    public const string OpenPassFundM = "OpenPassFundM";
    public const string OpenPassFundL = "OpenPassFundL";
    public const string PassFundFree = "PassFundFree";
    public const string PassFundM = "PassFundM";
    public const string PassFundL = "PassFundL";
    public const string LastGetHangupRwdTime_ = "LastGetHangupRwdTime_";
    public const string EnemyATKCoe = "EnemyATKCoe";
    public const string EnemyHPCoe = "EnemyHPCoe";

    /// <summary>An event. Carries nothing: developers have given the player equipment.</summary>
    public const string AddEquip = "AddEquip";

    public const string GameHistoryState = "GameHistoryState_";
    public const string TotalRankInfo = "TotalRankInfo_";
    public const string PlayerRank = "PlayerRank";
    public const string TotalPlayerRank = "TotalPlayerRank";
    public const string OnlineTimeState = "OnlineTimeState_";
    public const string OnlineRewardID = "OnlineRewardID_";
    public const string ResetOnlineRewards = "ResetOnlineRewards";
    public const string FirstInsert = "FirstInsert";
    public const string CD_InsertAD = "CD_InsertAD";
    public const string ExploreBoxCount = "ExploreBoxCount_";
    /// <summary>
    /// The value has a small s in state, which counts as part of the key. Use the constant instead
    /// of typing the text.
    /// </summary>
    public const string ExploreBoxState = "ExploreBoxstate_";
    public const string ExploreBoxid = "ExploreBoxid_";
    public const string EMSeriesId = "EMSeriesId";
    public const string EMPageId = "EMPageId_";
    public const string ViewPageIndex = "ViewPageIndex";
    public const string ExCDRewardState = "ExCDRewardState_";
    public const string ExOnGoingRewardId = "ExOnGoingRewardId_";
    public const string ExOnGoingRewardType = "ExOnGoingRewardType_";
    /// <summary>
    /// Takes two numbers: 2 and 5 give jianzu2_5. The underscore keeps 1 and 12 apart from 11 and
    /// 2.
    /// </summary>
    public const string ExploreBuildFormat = "jianzu{0}_{1}";
    public const string ShipRankLevel = "ShipRankLevel_";
    /// <summary>
    /// The different beginnings let the same number be used for ships, wingmen and equipment: 2
    /// gives ShipSlotLevel_2, WmSlotLevel_2 and EquipSlotLevel_2.
    /// </summary>
    public const string ShipSlotLevel = "ShipSlotLevel_";
    public const string WingmanRankLevel = "WmRankLevel_";
    public const string WingmanSlotLevel = "WmSlotLevel_";
    public const string Cdkey_IsEnter = "Cdkey_IsEnter";

    /// <summary>The beginning of the key that marks a gift code as used by the player; the number of the code follows.</summary>
    public const string GiftCodeUsedPrefix = "Cdkey_Taken_";
    public const string Community_IsEnter = "Community_IsEnter";
    public const string PieceFree = "PieceFree";
    public const string PiecePack = "PiecePack";
    public const string HasPiecePack = "HasPiecePack";
    public const string PiecePackDay = "PiecePackDay";
    public const string PieceActMisUnlockIndes = "PieceActMisUnlockIndes_";
    public const string PieceActPaySuc = "PieceActPaySuc";
    public const string PieceActiveP_ = "PieceActiveP_";
    /// <summary>
    /// The key is spelled PieceActevePayId, so a search for the constant's name in saved data
    /// doesn't find it.
    /// </summary>
    public const string PieceActivePayId = "PieceActevePayId";
    public const string PieceActivePayMissionId = "PieceActivePayMissionId";
    public const string PieceActivePayMissionUnlockIndex = "PieceActivePayMissionUnlockIndex";
    public const string ActivePopUp = "ActivePopUp";
    public const string NIMaxLevel = "NIMaxLevel";
    /// <summary>
    /// The name ends in an underscore, but the value doesn't. It is also the beginning of NIPRFree;
    /// with a number appended the keys still differ, as NIPR3 and NIPRFree3 do.
    /// </summary>
    public const string NIPR_ = "NIPR";
    public const string NIPRFree_ = "NIPRFree";
    public const string IRReward_ = "IRReward_";
    public const string NewSevenLoginReward = "NewSevenLoginReward";
    public const string NewSevenLoginStage = "NewSevenLoginStage";
    public const string NewSevenLoginDay = "NewSevenLoginDay";
    public const string NewSevenLoginFirstTime = "NewSevenLoginFirstTime";
    public const string LuckyDraw_DailyCostCount = "LuckyDraw_DailyCostCount";
    public const string LD_ARS = "LD_ARS_{0}_{1}";
    public const string LuckyDraw_AccumulateCount = "LuckyDraw_AccumulateCount";
    public const string LuckyDraw_RollCount = "LuckyDraw_RollCount";
    public const string AutoBattlePack = "AutoBattlePack";
    public const string DailyPackFreeCount = "DailyPackFreeCount";
    public const string ActTime_ = "ActTime_";

    /// <summary>
    /// Numbers outside 1 to 5, such as 0, -1 or 6, give icon_xingxing3 instead of an error.
    /// </summary>
    public static string GetShipStarByStar(int star) => star is >= 1 and <= 5 ? "icon_xingxing1" : "icon_xingxing3";

    /// <summary>Returns the name of the sprite for the frame behind a ship or wingman.</summary>
    public static string GetShipItemBg(bool isShip, int rarity) => (isShip ? "zhanjikuang_" : "lioajikuang_") + rarity switch
    {
        >= 1 and <= 4 => "b",
        5 => "a",
        6 or 7 => "s",
        8 or 9 => "ss",
        _ => "sss",
    };

    /// <summary>
    /// Inserts the number unchecked: 3 gives ShipRare_3, and 0 gives ShipRare_0. The caller has to
    /// pass a rarity for which the name exists.
    /// </summary>
    public static string GetShipRare(int rarity) => $"ShipRare_{rarity}";

    /// <summary>
    /// The number in the result isn't the rarity: 4 gives wpk_8 and 5 gives wpk_12. Rarities
    /// outside 2 to 5, so 1 and 6 too, give wpk_3. GetItemBoxNameByRare appends the rarity itself
    /// and returns wpk_4 for 4, so the two methods can't replace each other.
    /// </summary>
    public static string GetPilotItemBg(int rarity) => rarity switch
    {
        2 => "wpk_4",
        3 => "wpk_6",
        4 => "wpk_8",
        5 => "wpk_12",
        _ => "wpk_3",
    };

    public static string GetUpSlotByRare(int rarity) => $"di_shebeidkdengji{rarity}";

    /// <summary>
    /// Returns a single letter, not a full name. States other than 0, 1 and 2, negative ones
    /// included, share y, so a new state looks like those until it gets a case of its own.
    /// </summary>
    public static string GetPointState(int state) => state switch
    {
        0 => "b",
        1 => "g",
        2 => "h",
        _ => "y",
    };

    /// <summary>
    /// Math.Max raises a negative rarity to 0, so -1 gives wpk_0 and no minus sign gets into the
    /// name. There is no upper limit: 20 gives wpk_20.
    /// </summary>
    public static string GetItemBoxNameByRare(int rarity) => itemBoxPremix + Math.Max(0, rarity);
}
