/*
 * Maps every value of BattleMode to a record of settings, built once when the static properties of
 * the class are initialised. FindRules searches All by mode, and GetRules builds on it but throws
 * when nothing matches. The controllers sit behind lambdas, so building the table touches none of
 * them; one is reached only when GetControl is called. None is kept out of All, so no lookup
 * returns it: its settings can be read before a battle, but its GetControl throws. A new mode
 * needs both a value in BattleMode and a record in All, or GetRules will throw for it.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The rules of all battle modes.</summary>
public static class BattleModes
{
    /// <summary>The rules that apply before the first battle. Ships are also shown outside battles, and even there their code reads the rules.</summary>
    public static BattleModeRules None { get; } = new(
        default, static () => throw new InvalidOperationException("No battle has begun, so there is no control for its mode."), default, default);

    /// <summary>All modes, in the order in which their controllers are initialised.</summary>
    public static IReadOnlyList<BattleModeRules> All { get; } =
    [
        new(BattleMode.LevelMode, static () => Model1Control.I, PlayEvent.P_M_P_, UIEnum.SelectMissionUI)
        {
            // A record names only what differs from the defaults in BattleModeRules, so changing a
            // default there changes each mode that is silent about it. This one keeps
            // RewardSource, one paid revival, weapon level 1 at the start and the stage of
            // HomeDataCenter.CurMission. MultipliedRewardSource has to be named here, because its
            // default equals that of RewardSource, and multiplied rewards would then be counted
            // under the same name as single ones. The three advertisement ids replace the shared
            // default 1001. IsCampaign is set in this record alone.
            StatisticsMode = ReportGameMode.LevelMode, PlayTimeMode = MineGameModel.LevelModel, MultipliedRewardSource = ItemWay.产出_模式1战斗_双倍,
            IsCampaign = true, AllowsSupportItems = true, HasEntryAD = true,
            PlayerDropsItemsOnDeath = true, ShowsMultiKills = true, ShowsPilot = true, ShowsPowerAdvantage = true,
            WinAdId = 2004, ReviveAdId = 2001, DefeatAdId = 2007,
        },
        new(BattleMode.BossChallenge, static () => Model2Control.I, PlayEvent.P_BossChallenge_Play_, UIEnum.BossMainUI)
        {
            StatisticsMode = ReportGameMode.BossChallenge, PlayTimeMode = MineGameModel.Customize,
            RewardSource = ItemWay.产出_模式2战斗_单倍, MultipliedRewardSource = ItemWay.产出_模式2战斗_双倍,
            HasEntryAD = true, GetMinWeaponLevel = static _ => 7, ScalesEnemiesWithPlayer = true,
            CanSwitchShip = false, ShowsPilot = true, HasRewardWheel = false,
            MaxPaidRevivals = 2, WinAdId = 2005, ReviveAdId = 2002, DefeatAdId = 2008,
        },
        new(BattleMode.Interminable, static () => Model3Control.I, PlayEvent.P_InfinityMission_Play_, UIEnum.EndlessMainUI)
        {
            StatisticsMode = ReportGameMode.Interminable, PlayTimeMode = MineGameModel.LevelModel,
            RewardSource = ItemWay.产出_模式3战斗_单倍, MultipliedRewardSource = ItemWay.产出_模式3战斗_双倍,
            AllowsSupportItems = true, GetMinWeaponLevel = static _ => 3, PlayerDropsItemsOnDeath = true, HasTimeLimit = true,
            WinAdId = 2006, ReviveAdId = 2003, DefeatAdId = 2009, ScreenAfterDefeat = UIEnum.NewInfinityUI,
        },
        new(BattleMode.TrialMode, static () => ModelTrialControl.I, PlayEvent.P_Trial_Play_, UIEnum.ShipCustomUI)
        {
            StatisticsMode = ReportGameMode.LevelMode, PlayTimeMode = MineGameModel.LevelModel,
            ScalesEnemiesWithPlayer = true, PlayerDropsItemsOnDeath = true, CanSwitchShip = false, HasRewardWheel = false, ExitQuestionKey = "TrialExitTip",
        },
        new(BattleMode.TestMode, static () => TestModelControl.I, PlayEvent.P_M_P_, UIEnum.SelectMissionUI) { PlayerDropsItemsOnDeath = true },
        new(BattleMode.Horde, static () => RougeModelControl.I, PlayEvent.P_M_P_, UIEnum.SelectMissionUI)
        {
            AddSteering = static ship => ship.AddComponent<ShipControl_Rouge>(), SteeringTipKey = "guideTip3",
            ScalesEnemiesWithPlayer = true, HasExpiringEnemyBuffs = false, ShowsKillCount = true,
        },
        new(BattleMode.EventBattle, static () => Model16Control.I, PlayEvent.P_M_P_, UIEnum.ExploreUI)
        {
            StatisticsMode = ReportGameMode.EventBattle, PlayTimeMode = MineGameModel.LevelModel,
            ScalesEnemiesWithPlayer = true, PlayerDropsItemsOnDeath = true,
            WinAdId = 3003, ReviveAdId = 3002, ExitQuestionKey = "EncounterExitTip",
        },
        new(BattleMode.InfinityMode, static () => Model17Control.I, PlayEvent.P_RealEndless_Play_, UIEnum.InfinityMode)
        {
            StatisticsMode = ReportGameMode.InfinityMode, PlayTimeMode = MineGameModel.Customize,
            GetSelectedStageId = static () => InfinityStageDictionary.GetParam(ChallengeControl.I.GetInfinityLastDif())?.missionId ?? 0,
            HasPreparationGuide = false,
            GetMinWeaponLevel = static constants => constants.InfinityStartPower, LosesWeaponLevelsOnDeath = false,
            ShowsPilot = true, ShowsBoxCount = true, CanHighActionsOfferBuffs = false,
            MaxPaidRevivals = 3, WinAdId = 3003, ReviveAdId = 3014, DefeatAdId = 3014, ExitQuestionKey = "InfinityExitTip",
        },
        new(BattleMode.Pvp, static () => Model18Control.I, PlayEvent.P_Pvp_Play_, UIEnum.PvpMainUI)
        {
            StatisticsMode = ReportGameMode.Pvp, PlayTimeMode = MineGameModel.Customize,
            IsPvpMatch = true, WindowType = typeof(PvpMatchInfoUI), GetEndReasonKey = static () => PvpMatchControl.I.GetEndReasonKey(),
            GetFixedHealth = static constants => constants.PvpBaseHp,
            HasTimeLimit = true, ShowsPilot = true, ShowsBuffs = false, CanHighActionsOfferBuffs = false, ShowsBuffChoice = false,
            MaxPaidRevivals = 0, WinAdId = 3003, ReviveAdId = 3002,
        },
        new(BattleMode.NewInfinity, static () => Model19Control.I, PlayEvent.P_NI_Play_, UIEnum.NewInfinityUI)
        {
            StatisticsMode = ReportGameMode.NewInfinity, MissionsShareStage = true,
            GetSelectedStageId = static () => NewInfinityControl.I.GetCurConfig()?.TargetMission ?? 0,
            PlayerDropsItemsOnDeath = true, HasTimeLimit = true, ShowsPilot = true, ShowsPowerAdvantage = true,
            CanHighActionsOfferBuffs = false, ShowsBuffChoice = false,
            WinAdId = 3003, ReviveAdId = 3002,
        },
        new(BattleMode.SurPvp, static () => Model20Control.I, PlayEvent.P_SurPvp_Play_, UIEnum.SurPvp)
        {
            StatisticsMode = ReportGameMode.SurPvp, MissionsShareStage = true,
            IsPvpMatch = true, WindowType = typeof(SurPvpMatchInfoUI), GetEndReasonKey = static () => PvpMatchControl.I.GetEndReasonKey(),
            GetFixedHealth = static constants => constants.SurPvpHp,
            HasTimeLimit = true, ShowsPilot = true, CanHighActionsOfferBuffs = false, ShowsBuffChoice = false,
            MaxPaidRevivals = 0, WinAdId = 3003, ReviveAdId = 3002,
        },
        new(BattleMode.RS_Gold, static () => Model21Control.I, PlayEvent.P_M_P_, UIEnum.ResourceChallengeUI)
        {
            StatisticsMode = ReportGameMode.RS_Gold, PlayTimeMode = MineGameModel.Customize,
            RewardSource = ItemWay.产出_模式4战斗_单倍, MultipliedRewardSource = ItemWay.产出_模式4战斗_双倍,
            GetMinWeaponLevel = static _ => 7, EnemiesDropGold = true, PlayerDropsItemsOnDeath = true,
            CanSwitchShip = false, HasTimeLimit = true, ShowsPilot = true,
            MaxPaidRevivals = 0, WinAdId = 2016,
        },
        new(BattleMode.RS_Equip, static () => Model22Control.I, PlayEvent.P_M_P_, UIEnum.ResourceChallengeUI)
        {
            StatisticsMode = ReportGameMode.RS_Equip, PlayTimeMode = MineGameModel.Customize,
            RewardSource = ItemWay.产出_模式5战斗_单倍, MultipliedRewardSource = ItemWay.产出_模式5战斗_双倍,
            CanSwitchShip = false, PlayerCanShoot = false, HasTimeLimit = true, ShowsPilot = true,
            MaxPaidRevivals = 0, WinAdId = 2017,
        },
        new(BattleMode.RS_Maze, static () => Model23Control.I, PlayEvent.P_M_P_, UIEnum.ResourceChallengeUI)
        {
            StatisticsMode = ReportGameMode.RS_Maze, PlayTimeMode = MineGameModel.Customize,
            RewardSource = ItemWay.产出_模式6战斗_单倍, MultipliedRewardSource = ItemWay.产出_模式6战斗_双倍,
            LentShipId = 50102, AddSteering = static ship => ship.AddComponent<ShipControl_Maze>(),
            HasWingman = false, HasHealthBar = false, CanSwitchShip = false, PlayerCanShoot = false, EnemyCanShoot = false,
            HasTimeLimit = true, ShowsSkills = false, ShowsPilot = true, ShowsBuffs = false,
            MaxPaidRevivals = 0, WinAdId = 2018, DefeatReasonKey = "DefeatTip4",
        },
    ];

    /// <summary>Returns the rules of that mode. Throws an exception for a mode without rules, because the rules of any other mode would be wrong.</summary>
    public static BattleModeRules GetRules(BattleMode mode)
        => FindRules(mode)
            ?? throw new InvalidOperationException($"The battle mode {mode} has no record in {nameof(BattleModes)}, so its battles cannot begin.");

    /// <summary>
    /// Compares the Mode of each record, not its place in the list: Horde has the number 141 but
    /// stands sixth. The first match wins, so a second record for the same mode would never be
    /// found. The result is null for a number without a record, such as 0, the default of
    /// BattleMode, which None carries outside the list. Callers that can go on without rules can
    /// test for that null, while GetRules turns it into an exception.
    /// </summary>
    public static BattleModeRules? FindRules(BattleMode mode) => All.FirstOrDefault(rules => rules.Mode == mode);
}
