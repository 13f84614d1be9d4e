namespace Proj_pavik;

/// <summary>The names of the game's events. Each comment tells what has happened, and which arguments the event carries. Unused names come last.</summary>
public static class MyGlobalEventType
{
    /// <summary>Pauses or continues the battle. Carries whether the battle is paused, and whether the pause window opens (two bool).</summary>
    public const string PauseBattle = nameof(PauseBattle);

    /// <summary>Carries 1, the id of the bought item, and how many of it the player has now; only 0 if nothing was bought.</summary>
    public const string Shop_BuyItemResult = nameof(Shop_BuyItemResult);

    /// <summary>Carries nothing. The shop has something new to show.</summary>
    public const string RefreshShopUI = nameof(RefreshShopUI);

    /// <summary>Carries nothing. The server has sent a mail that is new.</summary>
    public const string RefreshMailRedDot = nameof(RefreshMailRedDot);

    /// <summary>Carries nothing. The player can open an equipment box for free again.</summary>
    public const string RefreshEquipmentBox = nameof(RefreshEquipmentBox);

    /// <summary>Carries the id of a store product (int) that the player has paid for and received.</summary>
    public const string Store_Bought = nameof(Store_Bought);

    /// <summary>Carries nothing. The player has more or fewer items than before.</summary>
    public const string UserData_Change = nameof(UserData_Change);

    /// <summary>
    /// Carries nothing. Buttons with a daily limit have to check whether they work:
    /// the player may have used a ticket in place of watching a video, or a new day has begun.
    /// </summary>
    public const string UseNonAd = nameof(UseNonAd);

    /// <summary>Carries a <see cref="PlayEvent"/>, an amount and, for many events, an id, for instance of the item that the player has used.</summary>
    public const string UserData_PlayEvent = "AddPlayEvent";

    /// <summary>Carries how many points the player gets in the race (int). The player has just won a mission, or has won it again without a battle.</summary>
    public const string AddRacePlayPoint = nameof(AddRacePlayPoint);

    /// <summary>Carries 1. Switches on all features that add to the player's attributes.</summary>
    public const string Properties_INIT = nameof(Properties_INIT);

    /// <summary>Carries a part of the ship, from 1 to 8, and the number of the piece of equipment that is worn there now.</summary>
    public const string Eqiupment_Switch = nameof(Eqiupment_Switch);

    /// <summary>The player's ship has got its weapons. Carries the row of the weapons, and 1 if the bar for the skill's charge is shown (two int).</summary>
    public const string SetSkillCharge = nameof(SetSkillCharge);

    /// <summary>The player's ship has got its weapons. Carries the row of the weapons, and 1 if the bar for the shield's charge is shown (two int).</summary>
    public const string SetShieldCharge = nameof(SetShieldCharge);

    /// <summary>Carries nothing. The player has taken the reward of a goal for pilots.</summary>
    public const string Pilot_MissionRefresh = nameof(Pilot_MissionRefresh);

    /// <summary>Carries the id of the pilot that the player looks at (int).</summary>
    public const string ChangePilot = nameof(ChangePilot);

    /// <summary>Carries the equipment slot, from 0 to 7, whose level has risen.</summary>
    public const string UpLevel = nameof(UpLevel);

    /// <summary>Carries nothing. The power of the player has changed.</summary>
    public const string TotalRank_Change = nameof(TotalRank_Change);

    /// <summary>Carries nothing. The home scene is loaded.</summary>
    public const string EnterHome = "LoadHome";

    /// <summary>Carries nothing. The game has got the focus again.</summary>
    public const string RefreshTimeScale = nameof(RefreshTimeScale);

    /// <summary>
    /// Shows or hides the map of the endless lane.
    /// To show it, carries the level that the player has reached there (int); to hide it, nothing.
    /// </summary>
    public const string SwitchEndlessMode = nameof(SwitchEndlessMode);

    /// <summary>Opens a screen. Carries its <see cref="UIEnum"/>, and the arguments of the screen.</summary>
    public const string SwitchHomeMenu = nameof(SwitchHomeMenu);

    /// <summary>Carries the <see cref="UIEnum"/> of the screen that opens when the player comes home the next time, and the arguments of the screen.</summary>
    public const string SwitchBackHomeFirstUI = nameof(SwitchBackHomeFirstUI);

    /// <summary>Carries nothing. The player has chosen the ships that fight.</summary>
    public const string OnChooseShipConfirm = nameof(OnChooseShipConfirm);

    /// <summary>Carries nothing. The player has begun to drag the missions or planets on the home screen.</summary>
    public const string OnStartDragMission = nameof(OnStartDragMission);

    /// <summary>Moves the home screen to a mission. Carries the id of the mission (int).</summary>
    public const string OnChangeMission = nameof(OnChangeMission);

    /// <summary>Carries the mission whose star rewards the player has taken (int). If the player has got a ship or wingman instead, carries nothing.</summary>
    public const string Reward_MissionGeted = nameof(Reward_MissionGeted);

    /// <summary>Closes the panels of the home screen, except the <see cref="UIEnterPanal"/> that it carries, if any.</summary>
    public const string HideHomeUIPanal = nameof(HideHomeUIPanal);

    /// <summary>Shakes the camera. Carries the name of one of the camera's presets; battle actions send the number of a preset instead (int).</summary>
    public const string Camera_ShakeByName = nameof(Camera_ShakeByName);

    /// <summary>Shakes the camera. Carries the number of one of the camera's presets (int).</summary>
    public const string Camera_Shake = nameof(Camera_Shake);

    /// <summary>Carries whether the icon that announces an offer of buffs is visible (bool).</summary>
    public const string SetBattleBuffIconShow = nameof(SetBattleBuffIconShow);

    /// <summary>Carries how many boxes the player has won in this battle (int).</summary>
    public const string RefreshBattleBuffWaveInfo = nameof(RefreshBattleBuffWaveInfo);

    /// <summary>Carries nothing. The player has selected another difficulty of the infinity mode.</summary>
    public const string OnInfinityDifChanged = nameof(OnInfinityDifChanged);

    /// <summary>Carries nothing. The battle begins: from now on, ships steer and shoot.</summary>
    public const string OnModel_Start = nameof(OnModel_Start);

    /// <summary>Carries nothing. Asks the mode to end the battle as lost.</summary>
    public const string OnModel_Fail = nameof(OnModel_Fail);

    /// <summary>Carries the stage (int). The battle is won, but the player's ship is still flying away.</summary>
    public const string OnModel_Pass = nameof(OnModel_Pass);

    /// <summary>Carries nothing. The player's ship leaves a battle that was won.</summary>
    public const string OnModel_Pass_Player = nameof(OnModel_Pass_Player);

    /// <summary>Carries nothing. All enemies disappear at once, because the time is over, the exit is found or a match is decided.</summary>
    public const string OnAllWaveEnd = nameof(OnAllWaveEnd);

    /// <summary>Carries nothing. The opponent's ship in a match is destroyed.</summary>
    public const string PvpEnemyDie = nameof(PvpEnemyDie);

    /// <summary>Carries the stage that a kill streak has reached, 1 to 3 (int).</summary>
    public const string ShowKillEffect = nameof(ShowKillEffect);

    /// <summary>
    /// Carries 1 if the player has seen the result of the battle, or 0 if the player has left the battle or lost a challenge (int).
    /// The mode then gives the rewards and loads the next scene.
    /// </summary>
    public const string OnModel_Settle = nameof(OnModel_Settle);

    /// <summary>Carries nothing. No wave is left: the player's ship neither steers nor shoots any more.</summary>
    public const string OnModel_Finish = nameof(OnModel_Finish);

    /// <summary>Carries 0. The player wants to leave the battle.</summary>
    public const string OnModel_InitiateQuit = nameof(OnModel_InitiateQuit);

    /// <summary>Carries nothing. A team of enemies is gone.</summary>
    public const string OnModel_LittleWaveFinish = nameof(OnModel_LittleWaveFinish);

    /// <summary>
    /// Carries the wave, from 0 on or -1 before the first one, the number of waves, and the banner (three int).
    /// The banner is 0 for the number of the wave, 1 for a boss, and -1 for none.
    /// </summary>
    public const string OnModel_NewWave = nameof(OnModel_NewWave);

    /// <summary>Carries nothing. The player's ship is in its place; it can steer a little later.</summary>
    public const string ShipInitOver = nameof(ShipInitOver);

    /// <summary>Carries the row of the enemy teams that have to disappear (text).</summary>
    public const string EA_EnemyTeamClear = nameof(EA_EnemyTeamClear);

    /// <summary>Carries a text that isn't used, and the <see cref="HighAction"/> (text) that every enemy team has to carry out.</summary>
    public const string EA_EnemyTeamDoAction = nameof(EA_EnemyTeamDoAction);

    /// <summary>Carries the phase that a boss has to begin, and the row of this boss, or -1 for all bosses (two int).</summary>
    public const string EA_SwitchStep = nameof(EA_SwitchStep);

    /// <summary>Carries 1 to show the health bars of bosses (int).</summary>
    public const string EA_SwitchHPBar = nameof(EA_SwitchHPBar);

    /// <summary>
    /// Carries the enemy's position (Vector3), whether a hit killed it and it may drop something (bool),
    /// whether it counts as a kill (bool), and its row (int).
    /// </summary>
    public const string OnEnemy_Die = nameof(OnEnemy_Die);

    /// <summary>Carries the position of the player's ship (Vector3).</summary>
    public const string OnPlayer_Die = nameof(OnPlayer_Die);

    /// <summary>Carries nothing. The player has paid to continue the battle after the ship was destroyed.</summary>
    public const string OnPlayer_Revive = "Player_Revive";

    /// <summary>The weapons of the player's ship are ready. Carries their row (int).</summary>
    public const string Player_ReSetWeapon = nameof(Player_ReSetWeapon);

    /// <summary>Carries nothing. The mirror image of the player's ship disappears.</summary>
    public const string Player_ClearMirrorShip = nameof(Player_ClearMirrorShip);

    /// <summary>Carries nothing. A hit has harmed the player's ship.</summary>
    public const string Player_BeAttack = nameof(Player_BeAttack);

    /// <summary>Carries nothing. The player's ship has dodged a hit.</summary>
    public const string Player_Dodge = nameof(Player_Dodge);

    /// <summary>Carries nothing. The player uses the salvo.</summary>
    public const string Skill_Big = nameof(Skill_Big);

    /// <summary>Carries the id of the <see cref="HighAction"/> that the player's ship has to get (int).</summary>
    public const string Skill_Buff = nameof(Skill_Buff);

    /// <summary>Carries the weapon level that the screen shows (int).</summary>
    public const string Level_Changed = nameof(Level_Changed);

    /// <summary>The player's ship has got another model. Carries the position of the wingman beside the ship (Vector3).</summary>
    public const string ShipPrefabBeUpdate = "UpdateShip";

    /// <summary>Carries true for a clear screen and false for a dark one (bool), and optionally the duration of the change in seconds (float).</summary>
    public const string ScreenDark = nameof(ScreenDark);

    /// <summary>Carries the id of an event (text) in which nothing more can be earned.</summary>
    public const string ActivityEnd = nameof(ActivityEnd);

    /// <summary>Carries the id of an event (text) that is over.</summary>
    public const string ActivityClose = nameof(ActivityClose);

    /// <summary>Carries the id of an event (int) that isn't running any more.</summary>
    public const string ActiveEnterItemHide = nameof(ActiveEnterItemHide);

    /// <summary>The next offer in an event about one ship has opened. Carries its position, from 1 on (int).</summary>
    public const string pieceActPayItmeRefresh = nameof(pieceActPayItmeRefresh);

    /// <summary>Carries nothing. The player has come home. If login rewards are unlocked and their first week hasn't begun, it begins now.</summary>
    public const string CheckIsOpenLoginReward = nameof(CheckIsOpenLoginReward);

    /// <summary>Carries a <see cref="Response_Rank_Query"/>: the best players in a rank of the endless lane.</summary>
    public const string Rank_Reveiver = nameof(Rank_Reveiver);

    /// <summary>Carries nothing. Smuggled goods were bought or sold.</summary>
    public const string Smuggle_RefreshEventUI = nameof(Smuggle_RefreshEventUI);

    /// <summary>Carries nothing. The player has selected another day of the first week's missions, or taken the reward of a mission.</summary>
    public const string RefreshMissionList = nameof(RefreshMissionList);

    /// <summary>Carries nothing. The first week's points have changed.</summary>
    public const string RefreshExtraReward = nameof(RefreshExtraReward);

    /// <summary>Carries nothing. The lucky wheel has got new prizes.</summary>
    public const string RefreshLuckyDraw = nameof(RefreshLuckyDraw);

    /// <summary>The ship begins a battle with a pilot. Carries true, and whether the player has more power than the mission recommends (two bool).</summary>
    public const string ZLMeetOrHasPilot = nameof(ZLMeetOrHasPilot);

    /// <summary>Carries a <see cref="SendRankResponseData"/>: the server has received how far the player is on the ladder.</summary>
    public const string SendRankResponse = nameof(SendRankResponse);

    /// <summary>Carries a <see cref="GetRankResponseData"/>: a page of the ladder's leaderboard.</summary>
    public const string GetRankResponse = nameof(GetRankResponse);

    /// <summary>Carries nothing. The game has received more of the ladder's leaderboard.</summary>
    public const string RefreshRankData = nameof(RefreshRankData);

    /// <summary>Carries a <see cref="PushRankResponseData"/>: the server has received that the player has won a level of the ladder.</summary>
    public const string PushRankResponse = nameof(PushRankResponse);

    /// <summary>Carries a <see cref="QueryRankResponseData"/>: which players were the first to win levels of the ladder.</summary>
    public const string QueryRankResponse = nameof(QueryRankResponse);

    // The next events are sent when a countdown ends. Most of these countdowns have the same name as their event.

    /// <summary>Carries nothing. It is midnight.</summary>
    public const string CD_TimeRefreshZero = nameof(CD_TimeRefreshZero);

    /// <summary>Carries nothing. It is four in the morning.</summary>
    public const string CD_TimeRefreshFour = nameof(CD_TimeRefreshFour);

    /// <summary>Carries nothing. It is four in the morning on a Monday.</summary>
    public const string CD_TimeRefreshMondayFour = nameof(CD_TimeRefreshMondayFour);

    /// <summary>Carries nothing. It is time for new daily goods in the shop.</summary>
    public const string CD_DailySourceReset = nameof(CD_DailySourceReset);

    /// <summary>Carries nothing. A pilot can be drawn for free again.</summary>
    public const string CD_PilotFree = nameof(CD_PilotFree);

    /// <summary>Carries nothing. The week card of the store for ship parts has ended.</summary>
    public const string CD_PieceWeekCard = nameof(CD_PieceWeekCard);

    /// <summary>Carries nothing. The week card of the store for pilots has ended.</summary>
    public const string CD_PilotWeekCard = nameof(CD_PilotWeekCard);

    /// <summary>A supply box is free again. Carries the numbers of its <see cref="SupplyType"/> and of its <see cref="RedDotType"/>, as texts.</summary>
    public const string CD_SupplyBoxTimer = nameof(CD_SupplyBoxTimer);

    /// <summary>An equipment box can be opened for free again. Carries the id of its row and the number of its <see cref="RedDotType"/>, as texts.</summary>
    public const string CD_EBoxFreeTimer = nameof(CD_EBoxFreeTimer);

    /// <summary>Carries the key of a <see cref="DailyQuest"/> (text) whose time is over.</summary>
    public const string CD_CutdownDailyTasksOver = nameof(CD_CutdownDailyTasksOver);

    /// <summary>Carries the place of a surprise gift (text) that is over.</summary>
    public const string CD_LTGiftPackTimer = nameof(CD_LTGiftPackTimer);

    /// <summary>Carries the row of a <see cref="LTConditionReward"/> (text) that isn't offered any more.</summary>
    public const string CD_LTConditionOver = nameof(CD_LTConditionOver);

    /// <summary>Carries nothing. The weekly packs of the shop are available again.</summary>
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

    /// <summary>Carries the place of a treasure box (text) that can be opened.</summary>
    public const string CD_TreasureBoxOver = nameof(CD_TreasureBoxOver);

    /// <summary>Carries nothing. A timed box of a voyage can be opened.</summary>
    public const string CD_ExCDRewardTime = nameof(CD_ExCDRewardTime);

    /// <summary>Carries nothing. It is time for the player's next gain of military experience.</summary>
    public const string CD_MilitaryAddExpTime = nameof(CD_MilitaryAddExpTime);

    /// <summary>Carries nothing. The player can turn the lucky wheel for free again.</summary>
    public const string CD_LuckyDrawFreeTimeOver = nameof(CD_LuckyDrawFreeTimeOver);

    /// <summary>Carries nothing. The weekly packs of the event "CallOfShip" are available again.</summary>
    public const string CosWeekPackRefresh = nameof(CosWeekPackRefresh);

    // The next events have listeners, but nothing sends them.

    /// <summary>Carries nothing. The network may be lost; <see cref="GateControl"/> pauses for a while.</summary>
    public const string CheckNetConnection = nameof(CheckNetConnection);

    /// <summary>Carries how many more of each daily pack the player can take (int).</summary>
    public const string DailyPack_AD_Add = nameof(DailyPack_AD_Add);

    /// <summary>Carries nothing. The wingmen of the player's ship disappear.</summary>
    public const string Player_ClearWingman = nameof(Player_ClearWingman);

    /// <summary>Carries whether the map of all voyages is shown (bool), and the voyage at which it starts (int).</summary>
    public const string SwitchExploreMode = nameof(SwitchExploreMode);

    // Names of countdowns and of saved values; nothing listens to them as events. An id is appended to most of them.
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

    // Nothing sends these events or listens to them.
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
