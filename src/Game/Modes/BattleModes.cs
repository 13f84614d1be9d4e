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
            ReportedAs = ReportGameMode.LevelMode, TimedAs = MineGameModel.LevelModel, MoreRewardWay = ItemWay.产出_模式1战斗_双倍,
            IsMission = true, TakesItems = true, HasEntryAD = true,
            HasDieItem = true, ShowMultiKill = true, ShowPilot = true, ShowPower = true,
            WinAD = 2004, DeadAD = 2001, DefeatAD = 2007,
        },
        new(BattleMode.BossChallenge, static () => Model2Control.I, PlayEvent.P_BossChallenge_Play_, UIEnum.BossMainUI)
        {
            ReportedAs = ReportGameMode.BossChallenge, TimedAs = MineGameModel.Customize,
            RewardWay = ItemWay.产出_模式2战斗_单倍, MoreRewardWay = ItemWay.产出_模式2战斗_双倍,
            HasEntryAD = true, LeastLevel = static _ => 7, UseDynamicProperties = true, ShipSwitch = false, ShowPilot = true, HasWheel = false,
            WatchAD = 2, WinAD = 2005, DeadAD = 2002, DefeatAD = 2008,
        },
        new(BattleMode.Interminable, static () => Model3Control.I, PlayEvent.P_InfinityMission_Play_, UIEnum.EndlessMainUI)
        {
            ReportedAs = ReportGameMode.Interminable, TimedAs = MineGameModel.LevelModel,
            RewardWay = ItemWay.产出_模式3战斗_单倍, MoreRewardWay = ItemWay.产出_模式3战斗_双倍,
            TakesItems = true, LeastLevel = static _ => 3, HasDieItem = true, ShowDead = true,
            WinAD = 2006, DeadAD = 2003, DefeatAD = 2009, DefeatScreen = UIEnum.NewInfinityUI,
        },
        new(BattleMode.TrialMode, static () => ModelTrialControl.I, PlayEvent.P_Trial_Play_, UIEnum.ShipCustomUI)
        {
            ReportedAs = ReportGameMode.LevelMode, TimedAs = MineGameModel.LevelModel,
            UseDynamicProperties = true, HasDieItem = true, ShipSwitch = false, HasWheel = false, ExitTip = "TrialExitTip",
        },
        new(BattleMode.TestMode, static () => TestModelControl.I, PlayEvent.P_M_P_, UIEnum.SelectMissionUI) { HasDieItem = true },
        new(BattleMode.Horde, static () => RougeModelControl.I, PlayEvent.P_M_P_, UIEnum.SelectMissionUI)
        {
            Steering = static ship => ship.AddComponent<ShipControl_Rouge>(), SteeringTip = "guideTip3",
            UseDynamicProperties = true, EnemyBuffsEnd = false, CountsFallen = true,
        },
        new(BattleMode.EventBattle, static () => Model16Control.I, PlayEvent.P_M_P_, UIEnum.ExploreUI)
        {
            ReportedAs = ReportGameMode.EventBattle, TimedAs = MineGameModel.LevelModel,
            UseDynamicProperties = true, HasDieItem = true,
            WinAD = 3003, DeadAD = 3002, ExitTip = "EncounterExitTip",
        },
        new(BattleMode.InfinityMode, static () => Model17Control.I, PlayEvent.P_RealEndless_Play_, UIEnum.InfinityMode)
        {
            ReportedAs = ReportGameMode.InfinityMode, TimedAs = MineGameModel.Customize,
            FindStage = static () => InfinityStageDictionary.GetParam(ChallengeControl.I.GetInfinityLastDif())?.missionId ?? 0, GuidesPreparation = false,
            LeastLevel = static constants => constants.InfinityStartPower, LosesLevels = false, ShowPilot = true, ShowBoxes = true, InitBF = false,
            WatchAD = 3, WinAD = 3003, DeadAD = 3014, DefeatAD = 3014, ExitTip = "InfinityExitTip",
        },
        new(BattleMode.Pvp, static () => Model18Control.I, PlayEvent.P_Pvp_Play_, UIEnum.PvpMainUI)
        {
            ReportedAs = ReportGameMode.Pvp, TimedAs = MineGameModel.Customize,
            IsMatch = true, Window = typeof(PvpMatchInfoUI), EndTip = static () => PvpMatchControl.I.FindEndTip(),
            SharedHealth = static constants => constants.PvpBaseHp,
            ShowDead = true, ShowPilot = true, ShowBuffs = false, InitBF = false, ShowBF = false,
            WatchAD = 0, WinAD = 3003, DeadAD = 3002,
        },
        new(BattleMode.NewInfinity, static () => Model19Control.I, PlayEvent.P_NI_Play_, UIEnum.NewInfinityUI)
        {
            ReportedAs = ReportGameMode.NewInfinity, SharesStage = true,
            FindStage = static () => NewInfinityControl.I.GetCurConfig()?.TargetMission ?? 0,
            HasDieItem = true, ShowDead = true, ShowPilot = true, ShowPower = true, InitBF = false, ShowBF = false,
            WinAD = 3003, DeadAD = 3002,
        },
        new(BattleMode.SurPvp, static () => Model20Control.I, PlayEvent.P_SurPvp_Play_, UIEnum.SurPvp)
        {
            ReportedAs = ReportGameMode.SurPvp, SharesStage = true,
            IsMatch = true, Window = typeof(SurPvpMatchInfoUI), EndTip = static () => PvpMatchControl.I.FindEndTip(),
            SharedHealth = static constants => constants.SurPvpHp,
            ShowDead = true, ShowPilot = true, InitBF = false, ShowBF = false,
            WatchAD = 0, WinAD = 3003, DeadAD = 3002,
        },
        new(BattleMode.RS_Gold, static () => Model21Control.I, PlayEvent.P_M_P_, UIEnum.ResourceChallengeUI)
        {
            ReportedAs = ReportGameMode.RS_Gold, TimedAs = MineGameModel.Customize,
            RewardWay = ItemWay.产出_模式4战斗_单倍, MoreRewardWay = ItemWay.产出_模式4战斗_双倍,
            LeastLevel = static _ => 7, DropsGold = true, HasDieItem = true, ShipSwitch = false, ShowDead = true, ShowPilot = true,
            WatchAD = 0, WinAD = 2016,
        },
        new(BattleMode.RS_Equip, static () => Model22Control.I, PlayEvent.P_M_P_, UIEnum.ResourceChallengeUI)
        {
            ReportedAs = ReportGameMode.RS_Equip, TimedAs = MineGameModel.Customize,
            RewardWay = ItemWay.产出_模式5战斗_单倍, MoreRewardWay = ItemWay.产出_模式5战斗_双倍,
            ShipSwitch = false, PlayerCanShoot = false, ShowDead = true, ShowPilot = true,
            WatchAD = 0, WinAD = 2017,
        },
        new(BattleMode.RS_Maze, static () => Model23Control.I, PlayEvent.P_M_P_, UIEnum.ResourceChallengeUI)
        {
            ReportedAs = ReportGameMode.RS_Maze, TimedAs = MineGameModel.Customize,
            RewardWay = ItemWay.产出_模式6战斗_单倍, MoreRewardWay = ItemWay.产出_模式6战斗_双倍,
            LentShip = 50102, Steering = static ship => ship.AddComponent<ShipControl_Maze>(),
            HasWingman = false, HasHealthBar = false, ShipSwitch = false, PlayerCanShoot = false, EnemyCanShoot = false,
            ShowDead = true, ShowSkills = false, ShowPilot = true, ShowBuffs = false,
            WatchAD = 0, WinAD = 2018, DefeatTip = "DefeatTip4",
        },
    ];

    /// <summary>Returns the rules of that mode. Throws an exception for a mode without rules, because the rules of any other mode would be wrong.</summary>
    public static BattleModeRules Of(BattleMode mode)
        => Find(mode) ?? throw new InvalidOperationException($"The battle mode {mode} has no record in {nameof(BattleModes)}, so its battles cannot begin.");

    public static BattleModeRules? Find(BattleMode mode) => All.FirstOrDefault(rules => rules.Mode == mode);
}
