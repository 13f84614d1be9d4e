namespace Proj_pavik;

/// <summary>The newer ladder: numbered levels one after the other, a pass that pays for them, and leaderboards.</summary>
public sealed partial class NewInfinityControl : RichControlBase<NewInfinityControl>
{
    private const int LevelsOfGroup = 10;
    private const int Week = 604_800;
    private const int ReturnedReward = 2000;
    private const string HasReturned = "NIRewardReset_2000";
    private const string AutoPlayChoice = "AutoBattleMode";

    /// <summary>Whether ships may play by themselves at all.</summary>
    public bool AutoFightUnlock { get; private set; } = true;

    /// <summary>The player has ships begin every mission so. Each game begins with yes.</summary>
    public bool AutoMissionBattle { get; set; } = true;

    /// <summary>The next level begins by itself.</summary>
    public bool AutoBattleNext { get; set; }

    /// <summary>Whether the player is asked about it before each battle.</summary>
    public bool NeedShow { get; set; } = true;

    /// <summary>The ladder's entry has something new, until the player has looked.</summary>
    public bool ShowRedDot { get; set; } = true;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static List<NewInfinityConfig> Levels => NewInfinityConfigDictionary.GetParamList();

    public override void DefaultListener()
    {
        HearLeaderboards();
        SwitchListener(true);
        NewInfinityDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        if (Progress.GetData(HasReturned) == 0)
        {
            SetImpactRankRewardState(ReturnedReward, 0);
            Progress.SetData(HasReturned, 1);
        }

        BeginLeaderboards();
        if (!CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_NIRankReward))
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_NIRankReward, CountdownManager.GetNextRefreshIntegralDate(new TimerBase(1, 4, 0, 0)), MyGlobalEventType.CD_NIRankReward, [], Week);
        (ActiveUpdate, ShowRedDot) = (true, true);
        GetRankDatas();
        // The leaderboards have not heard of what was won offline.
        if (GetNIMaxLevel() is > 0 and var level)
            SendMissionRank(level);
        if (Progress.GetData(OwedWeeks) > 0)
            UpdateManager.Instance.StartRoutine(MailWeeks());
        AutoFightUnlock = AppInfoManager.Instance.GetOnlineConfigParams(AutoPlayChoice) == "1";
    }

    /// <summary>Whether the player is to be asked, before a battle for that power, if the ship shall fly by itself.</summary>
    public bool AsksToFlyByItself(float power)
        => NeedShow && AutoFightUnlock && PlayDataManager.Instance.HasAutopilot() && PlayerPropertiesManager.Instance.GetTotalRank() >= power;

    /// <summary>The highest level that was passed; 0 before the first.</summary>
    public int GetNIMaxLevel() => Progress.GetData(StrConst.NIMaxLevel);

    public void SetNIMaxLevel(int level) => Progress.SetData(StrConst.NIMaxLevel, level);

    public int GetNICurLevel() => Math.Min(GetNIMaxLevel() + 1, Levels.Count);

    /// <summary>The level that the player flies next; the first one again after the last.</summary>
    public NewInfinityConfig? GetCurConfig() => FindNext() ?? Levels.FirstOrDefault();

    public bool CheckHasNextMission() => FindNext() is not null;

    /// <summary>Whether a level that is still to be won brings the item.</summary>
    public bool HasAhead(int item) => Levels.Exists(level => level.id > GetNIMaxLevel() && ItemDropHelper.TwoValue2Item(level.Rewards).Any(reward => reward.ID == item));

    /// <summary>The power that the next level asks for.</summary>
    public float GetNextMissionRank()
        => FindNext() is { } next ? MissionDictionary.GetParam(next.TargetMission)?.Recpower ?? 0 : 2147483648f;

    /// <summary>The ten levels with the next one, or the last ten.</summary>
    public List<NewInfinityConfig> GetMissionConfigs()
    {
        var group = (CheckHasNextMission() ? GetNIMaxLevel() : GetNIMaxLevel() - 1) / LevelsOfGroup;
        return Levels.FindAll(level => level.belong == group);
    }

    /// <summary>The trick that comes back in the battles of a level, and after how many seconds; none on the first ten.</summary>
    public static (InterpereBuffConfig Trick, int Seconds)? FindRule(NewInfinityConfig level)
    {
        foreach (var effect in StageDictionary.GetParam(level.TargetMission)?.PlayerEffect ?? [])
            if (HighActionDictionary.GetParam(effect) is { BaseActions: [{ name: ActionKey.BA_AddBuff } action, ..] } row
                && InterpereBuffConfig.OfEffect(action.GetInt(0)) is { } trick)
                return (trick, (int)row.TriggerDelay);
        return null;
    }

    /// <summary>The level is won: its steps of the pass can be taken. One that was won before changes nothing.</summary>
    public void PassNIMission(int level)
    {
        if (!NewInfinityConfigDictionary.Contain(level) || level <= GetNIMaxLevel())
            return;
        Raise(level);
        SendMissionRank(level);
    }

    /// <summary>As if all levels up to this one had been won.</summary>
    internal void Raise(int level)
    {
        var before = GetNIMaxLevel();
        SetNIMaxLevel(Math.Max(before, level));
        foreach (var step in NewInfinityPassDictionary.GetParamList().Where(step => step.passLv > before && step.passLv <= level))
            OpenStep(step);
    }

    private NewInfinityConfig? FindNext() => NewInfinityConfigDictionary.GetParam(GetNIMaxLevel() + 1);
}
