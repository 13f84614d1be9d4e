namespace Proj_pavik;

/// <summary>The ladder: numbered levels one after the other, a pass that pays for them, and leaderboards.</summary>
public sealed partial class NewInfinityControl : RichControlBase<NewInfinityControl>
{
    private const int LevelsPerGroup = 10;
    private const int Week = 604_800;
    private const int RewardIdToReset = 2000;
    private const string RewardResetDoneKey = "NIRewardReset_2000";
    private const string AutoPlayConfigKey = "AutoBattleMode";

    /// <summary>Whether the game offers automatic play at all.</summary>
    public bool AutoFightUnlock { get; private set; } = true;

    /// <summary>Whether ships begin every mission with automatic play. True again at each start of the game.</summary>
    public bool AutoMissionBattle { get; set; } = true;

    /// <summary>Whether the game has started the next level by itself. The ship then begins that level with automatic play.</summary>
    public bool AutoBattleNext { get; set; }

    /// <summary>Whether the player is asked about automatic play before each battle.</summary>
    public bool NeedShow { get; set; } = true;

    /// <summary>Whether the entry to the ladder may have a red dot. True until the player has opened the ladder.</summary>
    public bool ShowRedDot { get; set; } = true;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static List<NewInfinityConfig> Levels => NewInfinityConfigDictionary.GetParamList();

    public override void DefaultListener()
    {
        ListenToLeaderboards();
        SwitchListener(true);
        NewInfinityDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        if (PlayDataControl.GetData(RewardResetDoneKey) == 0)
        {
            SetImpactRankRewardState(RewardIdToReset, 0);
            PlayDataControl.SetData(RewardResetDoneKey, 1);
        }

        ResetLeaderboards();
        if (!CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_NIRankReward))
        {
            var endOfWeek = CountdownManager.GetNextRefreshIntegralDate(new TimerBase(1, 4, 0, 0));
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_NIRankReward, endOfWeek, MyGlobalEventType.CD_NIRankReward, [], Week);
        }

        ActiveUpdate = true;
        ShowRedDot = true;
        GetRankDatas();
        // The player may have won levels offline, of which the leaderboards do not know yet.
        if (GetNIMaxLevel() is > 0 and var level)
            SendMissionRank(level);
        if (PlayDataControl.GetData(OwedWeeksKey) > 0)
            UpdateManager.Instance.StartRoutine(SendWeeklyRewardMails());
        AutoFightUnlock = AppInfoManager.Instance.GetOnlineConfigParams(AutoPlayConfigKey) == "1";
    }

    /// <summary>Returns whether the game should ask the player, before a battle that needs so much power, if the ship shall play by itself.</summary>
    public bool ShouldOfferAutopilot(float power)
        => NeedShow && AutoFightUnlock && PlayDataManager.Instance.IsAutopilotUnlocked() && PlayerPropertiesManager.Instance.GetTotalRank() >= power;

    /// <summary>Returns the highest level that the player has won, or 0 before the first win.</summary>
    public int GetNIMaxLevel() => PlayDataControl.GetData(StrConst.NIMaxLevel);

    public void SetNIMaxLevel(int level) => PlayDataControl.SetData(StrConst.NIMaxLevel, level);

    public int GetNICurLevel() => Math.Min(GetNIMaxLevel() + 1, Levels.Count);

    /// <summary>Returns the level that the player flies next. Once the player has won all levels, this is the first level again.</summary>
    public NewInfinityConfig? GetCurConfig() => FindNextLevel() ?? Levels.FirstOrDefault();

    public bool CheckHasNextMission() => FindNextLevel() is not null;

    /// <summary>Returns whether a level that the player has not won yet brings the item.</summary>
    public bool HasUpcomingReward(int item)
        => Levels.Exists(level => level.id > GetNIMaxLevel() && ItemDropHelper.TwoValue2Item(level.Rewards).Any(reward => reward.ID == item));

    /// <summary>Returns the power that the next level asks for.</summary>
    public float GetNextMissionRank()
        => FindNextLevel() is { } next ? MissionDictionary.GetParam(next.TargetMission)?.Recpower ?? 0 : 2147483648f;

    /// <summary>Returns the group of ten levels that contains the player's next level. Once the player has won all levels, this is the last group.</summary>
    public List<NewInfinityConfig> GetMissionConfigs()
    {
        var group = (CheckHasNextMission() ? GetNIMaxLevel() : GetNIMaxLevel() - 1) / LevelsPerGroup;
        return Levels.FindAll(level => level.belong == group);
    }

    /// <summary>Returns the trick that disturbs the player again and again on a level, and after how many seconds it comes back; null for none.</summary>
    public static (InterpereBuffConfig Trick, int Seconds)? FindLevelTrick(NewInfinityConfig level)
    {
        foreach (var effect in StageDictionary.GetParam(level.TargetMission)?.PlayerEffect ?? [])
            if (HighActionDictionary.GetParam(effect) is { BaseActions: [{ name: ActionKey.BA_AddBuff } action, ..] } row
                && InterpereBuffConfig.FindByEffect(action.GetInt(0)) is { } trick)
                return (trick, (int)row.TriggerDelay);
        return null;
    }

    /// <summary>Called when a level is won: its rewards of the pass can now be taken. A level that was won before changes nothing.</summary>
    public void PassNIMission(int level)
    {
        if (!NewInfinityConfigDictionary.Contain(level) || level <= GetNIMaxLevel())
            return;
        RaiseMaxLevel(level);
        SendMissionRank(level);
    }

    /// <summary>Sets the player's progress as if all levels up to this one had been won.</summary>
    internal void RaiseMaxLevel(int level)
    {
        var before = GetNIMaxLevel();
        SetNIMaxLevel(Math.Max(before, level));
        foreach (var step in NewInfinityPassDictionary.GetParamList().Where(step => step.passLv > before && step.passLv <= level))
            UnlockPassStep(step);
    }

    private NewInfinityConfig? FindNextLevel() => NewInfinityConfigDictionary.GetParam(GetNIMaxLevel() + 1);
}
