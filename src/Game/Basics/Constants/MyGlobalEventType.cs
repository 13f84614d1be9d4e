namespace Proj_pavik;

/// <summary>The game's own events on the bus: what each carries, and what it tells. Names of countdowns stand among them, and those that nothing uses come last.</summary>
public static class MyGlobalEventType
{
    /// <summary>Carries whether the battle stops or goes on, and whether the pause window shows it (two bool).</summary>
    public const string PauseBattle = nameof(PauseBattle);

    /// <summary>Carries 1, the item and how many of it there are now, or 0 when nothing was bought.</summary>
    public const string Shop_BuyItemResult = nameof(Shop_BuyItemResult);

    /// <summary>Carries nothing. The shop has something new to show.</summary>
    public const string RefreshShopUI = nameof(RefreshShopUI);

    /// <summary>Carries nothing. The server has sent a mail that is new.</summary>
    public const string RefreshMailRedDot = nameof(RefreshMailRedDot);

    /// <summary>Carries nothing. A box for equipment has become free.</summary>
    public const string RefreshEquipmentBox = nameof(RefreshEquipmentBox);

    /// <summary>Carries a product of the store (int) that was paid for and has taken effect.</summary>
    public const string Store_Bought = nameof(Store_Bought);

    /// <summary>Carries nothing. The bag holds more or less than before.</summary>
    public const string UserData_Change = nameof(UserData_Change);

    /// <summary>Carries nothing. A ticket may have been used in place of watching a video, or a new day brings back what works only so often in one.</summary>
    public const string UseNonAd = nameof(UseNonAd);

    /// <summary>Carries a <see cref="PlayEvent"/>, how much and, for many, of what.</summary>
    public const string UserData_PlayEvent = "AddPlayEvent";

    /// <summary>Carries how much the mission just won or swept counts in the race (int).</summary>
    public const string AddRacePlayPoint = nameof(AddRacePlayPoint);

    /// <summary>Carries 1. Everything that raises the player's attributes begins to count.</summary>
    public const string Properties_INIT = nameof(Properties_INIT);

    /// <summary>Carries the part, from 1 to 8, and the number of the piece that is worn there now.</summary>
    public const string Eqiupment_Switch = nameof(Eqiupment_Switch);

    /// <summary>The ship has its weapons. Carries its weapon row and 1 to show the bar (two int).</summary>
    public const string SetSkillCharge = nameof(SetSkillCharge);

    /// <summary>As <see cref="SetSkillCharge"/>.</summary>
    public const string SetShieldCharge = nameof(SetShieldCharge);

    /// <summary>Carries nothing. A goal of the crew has paid.</summary>
    public const string Pilot_MissionRefresh = nameof(Pilot_MissionRefresh);

    /// <summary>Carries the pilot who is looked at (int).</summary>
    public const string ChangePilot = nameof(ChangePilot);

    /// <summary>Carries the slot for equipment, from 0 to 7, that has gained a level.</summary>
    public const string UpLevel = nameof(UpLevel);

    /// <summary>Carries nothing. The power of the player has changed.</summary>
    public const string TotalRank_Change = nameof(TotalRank_Change);

    /// <summary>Carries nothing. The home scene is loaded.</summary>
    public const string EnterHome = "LoadHome";

    /// <summary>Carries nothing. The player looks at the game again.</summary>
    public const string RefreshTimeScale = nameof(RefreshTimeScale);

    /// <summary>Carries the level that the player has come to on the endless lane (int), which shows its map; nothing to hide that.</summary>
    public const string SwitchEndlessMode = nameof(SwitchEndlessMode);

    /// <summary>Carries the <see cref="UIEnum"/> that home opens now, and what that screen wants to know.</summary>
    public const string SwitchHomeMenu = nameof(SwitchHomeMenu);

    /// <summary>Carries the <see cref="UIEnum"/> that home opens next time, and what that screen wants to know.</summary>
    public const string SwitchBackHomeFirstUI = nameof(SwitchBackHomeFirstUI);

    /// <summary>Carries nothing. The player has chosen the ships that fight.</summary>
    public const string OnChooseShipConfirm = nameof(OnChooseShipConfirm);

    /// <summary>Carries nothing. The player pulls at the missions or planets of home.</summary>
    public const string OnStartDragMission = nameof(OnStartDragMission);

    /// <summary>Carries the mission that home goes to (int).</summary>
    public const string OnChangeMission = nameof(OnChangeMission);

    /// <summary>Carries the mission whose stars have paid; nothing when a ship or wingman has come.</summary>
    public const string Reward_MissionGeted = nameof(Reward_MissionGeted);

    /// <summary>Carries the <see cref="UIEnterPanal"/> that has opened at home, which closes all others; nothing to close that one, too.</summary>
    public const string HideHomeUIPanal = nameof(HideHomeUIPanal);

    /// <summary>Carries the name of a preset; battle actions send its number (int).</summary>
    public const string Camera_ShakeByName = nameof(Camera_ShakeByName);

    /// <summary>Carries the number of one of the camera's presets (int).</summary>
    public const string Camera_Shake = nameof(Camera_Shake);

    /// <summary>Carries whether the icon of a coming offer is seen (bool).</summary>
    public const string SetBattleBuffIconShow = nameof(SetBattleBuffIconShow);

    /// <summary>Carries how many boxes this battle has brought (int).</summary>
    public const string RefreshBattleBuffWaveInfo = nameof(RefreshBattleBuffWaveInfo);

    /// <summary>Carries nothing. Another difficulty of the infinity mode is chosen.</summary>
    public const string OnInfinityDifChanged = nameof(OnInfinityDifChanged);

    /// <summary>Carries nothing. Sent as the battle begins: ships steer and shoot.</summary>
    public const string OnModel_Start = nameof(OnModel_Start);

    /// <summary>Carries nothing. Asks the mode to end the battle as lost.</summary>
    public const string OnModel_Fail = nameof(OnModel_Fail);

    /// <summary>Carries the stage (int). The battle is won; the player's ship still leaves.</summary>
    public const string OnModel_Pass = nameof(OnModel_Pass);

    /// <summary>Carries nothing. The player's ship leaves a battle that was won.</summary>
    public const string OnModel_Pass_Player = nameof(OnModel_Pass_Player);

    /// <summary>Carries nothing. All enemies go at once: time is up, the way out is found, or a match is decided.</summary>
    public const string OnAllWaveEnd = nameof(OnAllWaveEnd);

    /// <summary>Carries nothing. The opponent in a match has fallen.</summary>
    public const string PvpEnemyDie = nameof(PvpEnemyDie);

    /// <summary>Carries the stage that a row of kills has reached, 1 to 3 (int).</summary>
    public const string ShowKillEffect = nameof(ShowKillEffect);

    /// <summary>Carries 1 when the player has seen how the battle ended, and 0 when he has left it, or lost a challenge (int). The mode grants the rewards and loads what comes next.</summary>
    public const string OnModel_Settle = nameof(OnModel_Settle);

    /// <summary>Carries nothing. No wave is left: the player's ship neither steers nor shoots any more.</summary>
    public const string OnModel_Finish = nameof(OnModel_Finish);

    /// <summary>Carries 0. The player wants to leave the battle.</summary>
    public const string OnModel_InitiateQuit = nameof(OnModel_InitiateQuit);

    /// <summary>Carries nothing. A team of the wave is gone.</summary>
    public const string OnModel_LittleWaveFinish = nameof(OnModel_LittleWaveFinish);

    /// <summary>Carries the wave, from 0, how many there are, and its banner: 0 the number, 1 a boss (three int). Before the first wave the outer two are -1.</summary>
    public const string OnModel_NewWave = nameof(OnModel_NewWave);

    /// <summary>Carries nothing. The player's ship is in its place; it can steer a little later.</summary>
    public const string ShipInitOver = nameof(ShipInitOver);

    /// <summary>Carries the row of the teams that go (text).</summary>
    public const string EA_EnemyTeamClear = nameof(EA_EnemyTeamClear);

    /// <summary>Carries a text that nobody reads, and the high action (text) that every team does.</summary>
    public const string EA_EnemyTeamDoAction = nameof(EA_EnemyTeamDoAction);

    /// <summary>Carries the phase and the row of the boss that changes to it, -1 for all (two int).</summary>
    public const string EA_SwitchStep = nameof(EA_SwitchStep);

    /// <summary>Carries 1 to show the health bars of bosses (int).</summary>
    public const string EA_SwitchHPBar = nameof(EA_SwitchHPBar);

    /// <summary>Carries where (Vector3), whether a hit killed it and it may drop something (bool), whether it counts as a kill (bool), and its row (int).</summary>
    public const string OnEnemy_Die = nameof(OnEnemy_Die);

    /// <summary>Carries where (Vector3).</summary>
    public const string OnPlayer_Die = nameof(OnPlayer_Die);

    /// <summary>Carries nothing. The player has paid to go on.</summary>
    public const string OnPlayer_Revive = "Player_Revive";

    /// <summary>Carries the weapon row of the player's ship (int), whose weapons are ready.</summary>
    public const string Player_ReSetWeapon = nameof(Player_ReSetWeapon);

    /// <summary>Carries nothing. The ship's mirror image goes.</summary>
    public const string Player_ClearMirrorShip = nameof(Player_ClearMirrorShip);

    /// <summary>Carries nothing. A hit has harmed the player's ship.</summary>
    public const string Player_BeAttack = nameof(Player_BeAttack);

    /// <summary>Carries nothing. The player's ship has dodged a hit.</summary>
    public const string Player_Dodge = nameof(Player_Dodge);

    /// <summary>Carries nothing. The player uses the big skill.</summary>
    public const string Skill_Big = nameof(Skill_Big);

    /// <summary>Carries the high action (int) that the player's ship is to get.</summary>
    public const string Skill_Buff = nameof(Skill_Buff);

    /// <summary>Carries the weapon level that is seen (int).</summary>
    public const string Level_Changed = nameof(Level_Changed);

    /// <summary>The ship has another model. Carries where its wingman flies beside it (Vector3).</summary>
    public const string ShipPrefabBeUpdate = "UpdateShip";

    /// <summary>Carries true for a clear screen and false for a dark one, and perhaps in how many seconds (float).</summary>
    public const string ScreenDark = nameof(ScreenDark);

    /// <summary>Carries the number of an event (text) that pays no more.</summary>
    public const string ActivityEnd = nameof(ActivityEnd);

    /// <summary>Carries the number of an event (text) that is over.</summary>
    public const string ActivityClose = nameof(ActivityClose);

    /// <summary>Carries the number of an event (int) that isn't held any more.</summary>
    public const string ActiveEnterItemHide = nameof(ActiveEnterItemHide);

    /// <summary>Another step of a ship's offers has opened. Carries its place, from 1 on (int).</summary>
    public const string pieceActPayItmeRefresh = nameof(pieceActPayItmeRefresh);

    /// <summary>Carries nothing. The player is home, where the weeks of login rewards begin once they are open.</summary>
    public const string CheckIsOpenLoginReward = nameof(CheckIsOpenLoginReward);

    /// <summary>Carries a <see cref="Response_Rank_Query"/>: the best of an endless band.</summary>
    public const string Rank_Reveiver = nameof(Rank_Reveiver);

    /// <summary>Carries nothing. Smuggled goods were bought or sold.</summary>
    public const string Smuggle_RefreshEventUI = nameof(Smuggle_RefreshEventUI);

    /// <summary>Carries nothing. Of the first week's missions another day is looked at, or one has paid.</summary>
    public const string RefreshMissionList = nameof(RefreshMissionList);

    /// <summary>Carries nothing. The first week's points have changed.</summary>
    public const string RefreshExtraReward = nameof(RefreshExtraReward);

    /// <summary>Carries nothing. The wheel has other prizes.</summary>
    public const string RefreshLuckyDraw = nameof(RefreshLuckyDraw);

    /// <summary>Carries whether a pilot is aboard, and whether the ship is strong enough (two bool).</summary>
    public const string ZLMeetOrHasPilot = nameof(ZLMeetOrHasPilot);

    /// <summary>Carries a <see cref="SendRankResponseData"/>: the ladder knows how far the player is.</summary>
    public const string SendRankResponse = nameof(SendRankResponse);

    /// <summary>Carries a <see cref="GetRankResponseData"/>: a page of the ladder's best.</summary>
    public const string GetRankResponse = nameof(GetRankResponse);

    /// <summary>Carries nothing. The game knows more of the ladder's best.</summary>
    public const string RefreshRankData = nameof(RefreshRankData);

    /// <summary>Carries a <see cref="PushRankResponseData"/>: the ladder knows of a level that the player has won.</summary>
    public const string PushRankResponse = nameof(PushRankResponse);

    /// <summary>Carries a <see cref="QueryRankResponseData"/>: who was first on the ladder's levels.</summary>
    public const string QueryRankResponse = nameof(QueryRankResponse);

    // Sent at the end of a countdown; most of these have the same name.

    /// <summary>Carries nothing. It is midnight.</summary>
    public const string CD_TimeRefreshZero = nameof(CD_TimeRefreshZero);

    /// <summary>Carries nothing. It is four in the morning.</summary>
    public const string CD_TimeRefreshFour = nameof(CD_TimeRefreshFour);

    /// <summary>Carries nothing. It is four in the morning on a Monday.</summary>
    public const string CD_TimeRefreshMondayFour = nameof(CD_TimeRefreshMondayFour);

    /// <summary>Carries nothing. The shop has other goods of the day.</summary>
    public const string CD_DailySourceReset = nameof(CD_DailySourceReset);

    /// <summary>Carries nothing. A pilot can be drawn for free again.</summary>
    public const string CD_PilotFree = nameof(CD_PilotFree);

    /// <summary>Carries nothing. The week card of the store for ship parts has ended.</summary>
    public const string CD_PieceWeekCard = nameof(CD_PieceWeekCard);

    /// <summary>Carries nothing. The week card of the store for pilots has ended.</summary>
    public const string CD_PilotWeekCard = nameof(CD_PilotWeekCard);

    /// <summary>Carries the numbers of the <see cref="SupplyType"/> that has become free and of its <see cref="RedDotType"/>, as texts.</summary>
    public const string CD_SupplyBoxTimer = nameof(CD_SupplyBoxTimer);

    /// <summary>As <see cref="CD_SupplyBoxTimer"/>, for boxes with equipment.</summary>
    public const string CD_EBoxFreeTimer = nameof(CD_EBoxFreeTimer);

    /// <summary>Carries the key of a <see cref="DailyQuest"/> (text) whose time is over.</summary>
    public const string CD_CutdownDailyTasksOver = nameof(CD_CutdownDailyTasksOver);

    /// <summary>Carries the place of a surprise gift (text) that is over.</summary>
    public const string CD_LTGiftPackTimer = nameof(CD_LTGiftPackTimer);

    /// <summary>Carries the row of a <see cref="LTConditionReward"/> (text) that isn't offered any more.</summary>
    public const string CD_LTConditionOver = nameof(CD_LTConditionOver);

    /// <summary>Carries nothing. The packs of the week are there again.</summary>
    public const string CD_WeekPackReset = nameof(CD_WeekPackReset);

    /// <summary>Carries nothing. The week of the endless lane is over.</summary>
    public const string CD_SendRankRwd = nameof(CD_SendRankRwd);

    /// <summary>Carries nothing. The week of the ladder is over.</summary>
    public const string CD_NIRankReward = nameof(CD_NIRankReward);

    /// <summary>Carries nothing. Another day of ranked matches begins.</summary>
    public const string PvpDailyUpdateTime = nameof(PvpDailyUpdateTime);

    /// <summary>Carries nothing. Another week of login rewards begins.</summary>
    public const string CD_LoginRewardRefreshTimer_New = nameof(CD_LoginRewardRefreshTimer_New);

    /// <summary>Carries nothing. The platinum privilege has ended.</summary>
    public const string CD_PlatinumPrivilegeTime = nameof(CD_PlatinumPrivilegeTime);

    /// <summary>Carries the berth of a treasure box (text) that can be opened.</summary>
    public const string CD_TreasureBoxOver = nameof(CD_TreasureBoxOver);

    /// <summary>Carries nothing. A timed box of a voyage can be opened.</summary>
    public const string CD_ExCDRewardTime = nameof(CD_ExCDRewardTime);

    /// <summary>Carries nothing. The player gains merit for his time.</summary>
    public const string CD_MilitaryAddExpTime = nameof(CD_MilitaryAddExpTime);

    /// <summary>Carries nothing. The wheel turns for free again.</summary>
    public const string CD_LuckyDrawFreeTimeOver = nameof(CD_LuckyDrawFreeTimeOver);

    /// <summary>Carries nothing. The packs that the call of ships has each week are there again.</summary>
    public const string CosWeekPackRefresh = nameof(CosWeekPackRefresh);

    // Heard, but sent by nobody.

    /// <summary>Carries nothing. The network may be gone, and the gate rests until it knows better.</summary>
    public const string CheckNetConnection = nameof(CheckNetConnection);

    /// <summary>Carries how many more packs of a day there are (int), of each.</summary>
    public const string DailyPack_AD_Add = nameof(DailyPack_AD_Add);

    /// <summary>Carries nothing. The ship's wingmen go.</summary>
    public const string Player_ClearWingman = nameof(Player_ClearWingman);

    /// <summary>Carries whether the map of all voyages is seen (bool), and from which one on (int).</summary>
    public const string SwitchExploreMode = nameof(SwitchExploreMode);

    // Names of countdowns and of saved values, which nobody hears. An id follows most of them.
    public const string CD_EBoxFreeTimerPrefix = nameof(CD_EBoxFreeTimerPrefix);
    public const string CD_SupplyBoxTimerPrefix = nameof(CD_SupplyBoxTimerPrefix);
    public const string CD_CutdownDailyTasks = nameof(CD_CutdownDailyTasks);
    public const string CD_LTGifyPackTimerPrefix = "CD_LTGiftPackTimerPrefix";
    public const string CD_LTConditionCount = nameof(CD_LTConditionCount);
    public const string CD_LTConditionReward = nameof(CD_LTConditionReward);
    public const string CD_NewDailyADReset = nameof(CD_NewDailyADReset);
    public const string CD_LoginRewardHasShow = nameof(CD_LoginRewardHasShow);
    public const string CD_TreasureBoxLeftTime = nameof(CD_TreasureBoxLeftTime);
    public const string CD_BattleBuffFreeTime = nameof(CD_BattleBuffFreeTime);
    public const string CD_Act_ = nameof(CD_Act_);
    public const string CD_ActClose_ = nameof(CD_ActClose_);
    public const string CD_ActJump_ = nameof(CD_ActJump_);
    public const string CD_LuckyDrawFreeTime = nameof(CD_LuckyDrawFreeTime);
    public const string CosWeekPackCD = nameof(CosWeekPackCD);

    // Neither sent nor heard.
    public const string NextStage = nameof(NextStage);
    public const string Retry = nameof(Retry);
    public const string Shop_BuyDailyGoods = nameof(Shop_BuyDailyGoods);
    public const string Date_NewDay = nameof(Date_NewDay);
    public const string ReceiveMsg = nameof(ReceiveMsg);
    public const string ShowBuff = nameof(ShowBuff);
    public const string Eqiupment_Mix = nameof(Eqiupment_Mix);
    public const string Slot_Uplevel = nameof(Slot_Uplevel);
    public const string Ship_Uplevel = nameof(Ship_Uplevel);
    public const string Ship_UpStar = nameof(Ship_UpStar);
    public const string Wingman_Uplevel = nameof(Wingman_Uplevel);
    public const string OnStartDragPlanet = nameof(OnStartDragPlanet);
    public const string CheckIFLTGiftPack = "CheckIfLTGiftPack";
    public const string Chapter_Start = nameof(Chapter_Start);
    public const string Chapter_Enable = nameof(Chapter_Enable);
    public const string OnModel_Enter = nameof(OnModel_Enter);
    public const string OnModel_Replay = nameof(OnModel_Replay);
    public const string OnPlayer_SwitchShip = nameof(OnPlayer_SwitchShip);
    public const string Player_Upgrade = nameof(Player_Upgrade);
    public const string Skill_MaxPower = nameof(Skill_MaxPower);
    public const string ReorderEnemy = nameof(ReorderEnemy);
    public const string CD_DailyBoxCountReset = nameof(CD_DailyBoxCountReset);
    public const string CD_DailyFreeDiamond = nameof(CD_DailyFreeDiamond);
    public const string CD_OnClockFourReset = nameof(CD_OnClockFourReset);
    public const string CD_ResetDailyTasks = nameof(CD_ResetDailyTasks);
    public const string CD_LTGiftPackCount = nameof(CD_LTGiftPackCount);
    public const string CD_ChallengeReset = nameof(CD_ChallengeReset);
    public const string CD_DayAndADPackReset = nameof(CD_DayAndADPackReset);
    public const string CD_DailyEnergyObtainCount = nameof(CD_DailyEnergyObtainCount);
    public const string CD_DailySweep = nameof(CD_DailySweep);
    public const string CD_PassCheckTime = nameof(CD_PassCheckTime);
    public const string CD_ActivityWheelDrawTime = nameof(CD_ActivityWheelDrawTime);
}
