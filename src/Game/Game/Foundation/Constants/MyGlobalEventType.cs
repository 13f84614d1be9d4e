/*
 * Gives senders, listeners and countdowns one shared text for each key, so that neither side
 * spells it out alone. The class holds no state and checks no arguments: what an event carries is
 * settled only by agreement, as the summaries here record it. Most values come from nameof, so
 * renaming the constant renames the text as well, while the literals keep theirs. The values
 * differ from one another and must go on doing so, since equal texts would be one key. Being
 * constants, they are copied into the code that uses them, which must be rebuilt after a change.
 */
namespace Proj_pavik;

/// <summary>The game's own events on the bus, and the names of its countdowns.</summary>
public static class MyGlobalEventType
{
    /// <summary>
    /// The text is "PauseBattle", taken from the identifier at compile time. A rename reaches users
    /// of the constant, but not a text written out by hand or kept in data.
    /// </summary>
    public const string PauseBattle = nameof(PauseBattle);
    public const string NextStage = nameof(NextStage);
    public const string Retry = nameof(Retry);

    /// <summary>Carries 1, the item and how many of it there are now, or 0 when nothing was bought.</summary>
    public const string Shop_BuyItemResult = nameof(Shop_BuyItemResult);

    public const string Shop_BuyDailyGoods = nameof(Shop_BuyDailyGoods);
    public const string UserData_Change = nameof(UserData_Change);

    /// <summary>Carries a <see cref="PlayEvent"/>, how much and, for many, of what.</summary>
    public const string UserData_PlayEvent = "AddPlayEvent";

    public const string AddRacePlayPoint = nameof(AddRacePlayPoint);
    public const string Date_NewDay = nameof(Date_NewDay);

    /// <summary>Carries 1.</summary>
    public const string Properties_INIT = nameof(Properties_INIT);

    /// <summary>Carries the part, from 1 to 8, and the number of the piece that is worn there now.</summary>
    public const string Eqiupment_Switch = nameof(Eqiupment_Switch);

    /// <summary>
    /// The compiler sees only strings here, so a key used in place of its neighbour still builds. A
    /// wrong one shows up only when the program runs.
    /// </summary>
    public const string ReceiveMsg = nameof(ReceiveMsg);
    public const string SetSkillCharge = nameof(SetSkillCharge);
    public const string SetShieldCharge = nameof(SetShieldCharge);
    public const string CheckNetConnection = nameof(CheckNetConnection);
    public const string CD_PilotFree = nameof(CD_PilotFree);
    public const string Pilot_MissionRefresh = nameof(Pilot_MissionRefresh);
    public const string ChangePilot = nameof(ChangePilot);
    public const string ShowBuff = nameof(ShowBuff);
    public const string Eqiupment_Mix = nameof(Eqiupment_Mix);
    /// <summary>
    /// Ends in "Uplevel" with a small l, while the key UpLevel has a capital one. Ordinal
    /// comparison keeps such spellings apart, so case has to be copied exactly.
    /// </summary>
    public const string Slot_Uplevel = nameof(Slot_Uplevel);

    /// <summary>Carries the slot for equipment, from 0 to 7.</summary>
    public const string UpLevel = nameof(UpLevel);

    public const string Ship_Uplevel = nameof(Ship_Uplevel);
    public const string Ship_UpStar = nameof(Ship_UpStar);
    public const string Wingman_Uplevel = nameof(Wingman_Uplevel);
    public const string TotalRank_Change = nameof(TotalRank_Change);

    /// <summary>Carries nothing.</summary>
    public const string EnterHome = "LoadHome";

    public const string RefreshTimeScale = nameof(RefreshTimeScale);
    public const string SwitchEndlessMode = nameof(SwitchEndlessMode);
    public const string SwitchExploreMode = nameof(SwitchExploreMode);
    public const string SwitchHomeMenu = nameof(SwitchHomeMenu);
    public const string SwitchBackHomeFirstUI = nameof(SwitchBackHomeFirstUI);
    public const string OnChooseShipConfirm = nameof(OnChooseShipConfirm);
    public const string OnStartDragMission = nameof(OnStartDragMission);
    public const string OnStartDragPlanet = nameof(OnStartDragPlanet);
    public const string OnChangeMission = nameof(OnChangeMission);

    /// <summary>Carries the mission whose stars have paid; nothing when a ship or wingman has come.</summary>
    public const string Reward_MissionGeted = nameof(Reward_MissionGeted);

    public const string HideHomeUIPanal = nameof(HideHomeUIPanal);
    public const string Camera_ShakeByName = nameof(Camera_ShakeByName);
    /// <summary>
    /// This text is also the start of "Camera_ShakeByName". Compare whole keys: a StartsWith test
    /// for this one would accept both.
    /// </summary>
    public const string Camera_Shake = nameof(Camera_Shake);
    /// <summary>
    /// The text has a small f, "CheckIfLTGiftPack", where the identifier has a capital one. Putting
    /// nameof here would change the key for whoever uses the text itself.
    /// </summary>
    public const string CheckIFLTGiftPack = "CheckIfLTGiftPack";
    public const string SetBattleBuffIconShow = nameof(SetBattleBuffIconShow);
    public const string RefreshBattleBuffWaveInfo = nameof(RefreshBattleBuffWaveInfo);
    public const string OnInfinityDifChanged = nameof(OnInfinityDifChanged);
    public const string Chapter_Start = nameof(Chapter_Start);
    public const string Chapter_Enable = nameof(Chapter_Enable);
    public const string OnModel_Enter = nameof(OnModel_Enter);
    public const string OnModel_Start = nameof(OnModel_Start);
    public const string OnModel_Fail = nameof(OnModel_Fail);
    /// <summary>
    /// "OnModel_Pass_Player" begins with this text but is a key of its own. String equality tells
    /// the two apart; a test of the beginning does not.
    /// </summary>
    public const string OnModel_Pass = nameof(OnModel_Pass);
    public const string OnModel_Pass_Player = nameof(OnModel_Pass_Player);
    public const string OnAllWaveEnd = nameof(OnAllWaveEnd);
    /// <summary>
    /// Shares no text with OnEnemy_Die, so a handler registered under one of these keys is not
    /// thereby registered under the other.
    /// </summary>
    public const string PvpEnemyDie = nameof(PvpEnemyDie);
    public const string ShowKillEffect = nameof(ShowKillEffect);
    public const string OnModel_Replay = nameof(OnModel_Replay);

    /// <summary>Carries the result: 0 for a battle that was left.</summary>
    public const string OnModel_Settle = nameof(OnModel_Settle);

    public const string OnModel_Finish = nameof(OnModel_Finish);
    public const string OnModel_InitiateQuit = nameof(OnModel_InitiateQuit);
    public const string OnModel_LittleWaveFinish = nameof(OnModel_LittleWaveFinish);
    public const string OnModel_NewWave = nameof(OnModel_NewWave);
    public const string OnEnemy_Die = nameof(OnEnemy_Die);
    public const string OnPlayer_Die = nameof(OnPlayer_Die);
    /// <summary>
    /// The text lacks the "On" of the identifier, unlike that of OnPlayer_Die above. A new constant
    /// called Player_Revive with nameof would therefore get the same text and become the same key.
    /// </summary>
    public const string OnPlayer_Revive = "Player_Revive";
    public const string OnPlayer_SwitchShip = nameof(OnPlayer_SwitchShip);
    public const string Player_Upgrade = nameof(Player_Upgrade);
    public const string Player_ReSetWeapon = nameof(Player_ReSetWeapon);
    public const string Player_ClearMirrorShip = nameof(Player_ClearMirrorShip);
    public const string Player_ClearWingman = nameof(Player_ClearWingman);
    public const string Player_BeAttack = nameof(Player_BeAttack);
    public const string Player_Dodge = nameof(Player_Dodge);
    public const string Skill_Big = nameof(Skill_Big);
    public const string Skill_Buff = nameof(Skill_Buff);
    public const string Skill_MaxPower = nameof(Skill_MaxPower);
    public const string Level_Changed = nameof(Level_Changed);
    public const string ReorderEnemy = nameof(ReorderEnemy);
    /// <summary>
    /// Search for "UpdateShip" as well as for the identifier when tracing this key, because a log
    /// or a debugger shows the text, which has no likeness to the name.
    /// </summary>
    public const string ShipPrefabBeUpdate = "UpdateShip";
    public const string ScreenDark = nameof(ScreenDark);
    public const string ActivityEnd = nameof(ActivityEnd);
    public const string ActivityClose = nameof(ActivityClose);

    /// <summary>Carries nothing, as do the next two.</summary>
    public const string CD_TimeRefreshZero = nameof(CD_TimeRefreshZero);
    /// <summary>
    /// Keep this and the following constant directly below CD_TimeRefreshZero: its summary speaks
    /// for "the next two", and one inserted between them would be described wrongly.
    /// </summary>
    public const string CD_TimeRefreshFour = nameof(CD_TimeRefreshFour);
    public const string CD_TimeRefreshMondayFour = nameof(CD_TimeRefreshMondayFour);

    /// <summary>
    /// From here on the summary of CD_TimeRefreshZero no longer applies, so look at the sender
    /// before relying on what is carried.
    /// </summary>
    public const string CD_DailySourceReset = nameof(CD_DailySourceReset);
    public const string CD_LoginRewardHasShow = nameof(CD_LoginRewardHasShow);
    public const string CD_EBoxFreeTimer = nameof(CD_EBoxFreeTimer);
    /// <summary>
    /// The word "Prefix" is part of the text. Appending 3 gives "CD_EBoxFreeTimerPrefix3", not
    /// "CD_EBoxFreeTimer3", so keys must be built and looked up with the same constant.
    /// </summary>
    public const string CD_EBoxFreeTimerPrefix = nameof(CD_EBoxFreeTimerPrefix);

    /// <summary>Carries the numbers of the <see cref="SupplyType"/> and of the <see cref="RedDotType"/>, as texts.</summary>
    public const string CD_SupplyBoxTimer = nameof(CD_SupplyBoxTimer);

    /// <summary>
    /// Starts with the whole text of CD_SupplyBoxTimer, so testing for that beginning would also
    /// catch keys built from this one.
    /// </summary>
    public const string CD_SupplyBoxTimerPrefix = nameof(CD_SupplyBoxTimerPrefix);
    public const string CD_DailyBoxCountReset = nameof(CD_DailyBoxCountReset);
    public const string CD_DailyFreeDiamond = nameof(CD_DailyFreeDiamond);
    public const string CD_OnClockFourReset = nameof(CD_OnClockFourReset);
    public const string CD_ResetDailyTasks = nameof(CD_ResetDailyTasks);
    /// <summary>
    /// Also the beginning of "CD_CutdownDailyTasksOver", which is a separate key; match the full
    /// text.
    /// </summary>
    public const string CD_CutdownDailyTasks = nameof(CD_CutdownDailyTasks);
    public const string CD_CutdownDailyTasksOver = nameof(CD_CutdownDailyTasksOver);
    public const string CD_LTGiftPackTimer = nameof(CD_LTGiftPackTimer);
    /// <summary>
    /// The text says "Gift" where the identifier says "Gify". With nameof the text would change,
    /// and keys built from the old one would no longer be found.
    /// </summary>
    public const string CD_LTGifyPackTimerPrefix = "CD_LTGiftPackTimerPrefix";
    public const string CD_LTGiftPackCount = nameof(CD_LTGiftPackCount);
    public const string CD_LTConditionCount = nameof(CD_LTConditionCount);
    public const string CD_LTConditionOver = nameof(CD_LTConditionOver);
    public const string CD_LTConditionReward = nameof(CD_LTConditionReward);
    public const string CD_ChallengeReset = nameof(CD_ChallengeReset);
    public const string CD_DayAndADPackReset = nameof(CD_DayAndADPackReset);
    public const string CD_WeekPackReset = nameof(CD_WeekPackReset);
    public const string CD_SendRankRwd = nameof(CD_SendRankRwd);
    public const string CD_LoginRewardRefreshTimer_New = nameof(CD_LoginRewardRefreshTimer_New);
    public const string CD_DailyEnergyObtainCount = nameof(CD_DailyEnergyObtainCount);
    public const string CD_DailySweep = nameof(CD_DailySweep);
    public const string CD_PassCheckTime = nameof(CD_PassCheckTime);
    public const string CD_ActivityWheelDrawTime = nameof(CD_ActivityWheelDrawTime);
    public const string CD_PlatinumPrivilegeTime = nameof(CD_PlatinumPrivilegeTime);
    public const string CD_TreasureBoxLeftTime = nameof(CD_TreasureBoxLeftTime);
    public const string CD_TreasureBoxOver = nameof(CD_TreasureBoxOver);
    public const string CD_ExCDRewardTime = nameof(CD_ExCDRewardTime);
    public const string CD_MilitaryAddExpTime = nameof(CD_MilitaryAddExpTime);
    public const string CD_BattleBuffFreeTime = nameof(CD_BattleBuffFreeTime);
    /// <summary>
    /// The underscore at the end belongs to the text: appending 7 gives "CD_Act_7". It also keeps
    /// the families apart, since neither "CD_ActClose_7" nor "CD_ActivityWheelDrawTime" begins with
    /// "CD_Act_". A new family needs a beginning that none of the others shares.
    /// </summary>
    public const string CD_Act_ = nameof(CD_Act_);
    public const string CD_ActClose_ = nameof(CD_ActClose_);
    public const string CD_ActJump_ = nameof(CD_ActJump_);
    public const string CheckIsOpenLoginReward = nameof(CheckIsOpenLoginReward);
    public const string Rank_Reveiver = nameof(Rank_Reveiver);
    public const string Smuggle_RefreshEventUI = nameof(Smuggle_RefreshEventUI);
    public const string RefreshMissionList = nameof(RefreshMissionList);
    public const string RefreshExtraReward = nameof(RefreshExtraReward);
    public const string RefreshLuckyDraw = nameof(RefreshLuckyDraw);
    public const string CD_LuckyDrawFreeTimeOver = nameof(CD_LuckyDrawFreeTimeOver);
    /// <summary>
    /// The text of CD_LuckyDrawFreeTimeOver is this one with "Over" added, so only a comparison of
    /// the whole text separates them.
    /// </summary>
    public const string CD_LuckyDrawFreeTime = nameof(CD_LuckyDrawFreeTime);
    /// <summary>
    /// Has "CD" at its end and not "CD_" at its beginning, so a search or filter by that beginning
    /// passes it over.
    /// </summary>
    public const string CosWeekPackCD = nameof(CosWeekPackCD);
    public const string CosWeekPackRefresh = nameof(CosWeekPackRefresh);
    public const string ZLMeetOrHasPilot = nameof(ZLMeetOrHasPilot);
    public const string CD_NIRankReward = nameof(CD_NIRankReward);
    /// <summary>
    /// Four keys here end in "RankResponse" and differ only in the first word: Send, Get, Push and
    /// Query. Check that word on both sides when adding a handler.
    /// </summary>
    public const string SendRankResponse = nameof(SendRankResponse);
    public const string GetRankResponse = nameof(GetRankResponse);
    public const string RefreshRankData = nameof(RefreshRankData);
    public const string PushRankResponse = nameof(PushRankResponse);
    public const string QueryRankResponse = nameof(QueryRankResponse);
}
