using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>
/// The season pass. Its seasons last two weeks each, from the player's own first day on. Missions bring experience, and that brings levels, each with a reward
/// for everybody, and one for players who have bought the paid track of the season.
/// </summary>
public sealed partial class PassCheckControl : RichControlBase<PassCheckControl>
{
    /// <summary>The product that opens the paid track of the season.</summary>
    public const int PaidTrackProductId = 300;

    private const int SecondsPerSeason = 14 * 86_400;
    private const int MissionIdsPerLoop = 1000;

    private static readonly ItemWayInfo RewardReason = new(ItemWay.产出_通行证, "");

    private PassBookInfo season = new(0, 0, 0);
    private IReadOnlyList<MedalExp> expLevels = [];
    private int allExp;
    private Action<int, int>? levelListener;
    private Action<bool>? qualifyListener;

    /// <summary>How many levels are complete.</summary>
    public int CurLv { get; private set; }

    /// <summary>The experience that the player has gained since the last level.</summary>
    public int CurExp { get; private set; }

    public long EndTime => season.EndTime;

    /// <inheritdoc cref="PassBookInfo.loopIndex"/>
    public int LoopIndex => season.loopIndex;

    /// <summary>Whether the player has the paid track of this season.</summary>
    public bool IsQualify
    {
        get => HasPaidTrack(season.phase);
        private set
        {
            PlayDataControl.I.SetData(StrConst.MedalQualify_ + season.phase, value ? 1 : 0);
            RedDotCtr.I.NotifyAll(RedDotType.PassCheckRwd);
            qualifyListener?.Invoke(value);
        }
    }

    /// <summary>Whether players get the rewards of the paid track for videos instead of buying it.</summary>
    public static bool IsTrackEarnedByVideos => ConfigMgr.Instance.constSettingConfig.BattlePassSwitch == 2;

    private static SetDataManager SetDataManager => SetDataManager.Instance;

    private static long FirstPlayTime => DailyDataControl.I.GetTimeCappedAtNow(StrConst.FirstGame, DateTools.GetNowZero());

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.Store_Bought, args =>
        {
            if (args is [PaidTrackProductId, ..])
                IsQualify = true;
        });
    }

    public override void InitAfterLogin()
    {
        if (!CustomInit)
        {
            CustomInit = true;
            PassCheckDeveloperCommands.Register();
            SwitchListener(true);
        }

        levelListener = null;
        qualifyListener = null;
        if (DailyDataControl.I.GetTimeSpan(StrConst.FirstGame) == 0)
            DailyDataControl.I.SetTimeSpan(StrConst.FirstGame, DateTools.GetNowZero());
        // The season that was played last may have ended while the player was away. It is loaded all the same, so that EndSeason can close it properly.
        var phase = GetPassBookInfo().phase;
        while (phase > 1 && SetDataManager.GetData(StrConst.IsRecordMissionProgress_ + phase) == 0)
            phase--;
        InitPeriod(GetSeason(phase));
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        if (CustomInit && EndTime <= ServerControl.GetServerTimeLocal())
            EndSeason();
    }

    /// <summary>Returns the present season.</summary>
    public static PassBookInfo GetPassBookInfo()
        // If the clock is behind, the difference is negative and counts as the first season.
        => GetSeason((int)Math.Max(0, (ServerControl.GetServerTimeLocal() - FirstPlayTime) / SecondsPerSeason) + 1);

    public void OpenPassCheckUI()
    {
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckRwd);
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckMission);
        FerroxEntry.GetModule<UIModule>().Show<PassCheckUI>();
    }

    public void AddExp(int exp)
    {
        CurLv = CalExpCanUpLevel(setExp: true, exp);
        allExp += exp;
        SetDataManager.SetData(StrConst.AllExp_ + season.phase, allExp);
        levelListener?.Invoke(CurLv, CurExp);
        Utils_Log.LogActivity($"当前等级：{CurLv}  当前经验：{CurExp}");
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckRwd);
    }

    /// <summary>Returns the level that the player would reach with this much additional experience.</summary>
    /// <param name="setExp">Whether <see cref="CurExp"/> is set as well. At the highest level it never changes.</param>
    public int CalExpCanUpLevel(bool setExp, int exp)
    {
        var (level, left) = GetLevelByExp(allExp + exp);
        if (setExp && level < expLevels.Count)
            CurExp = left;
        return level;
    }

    public int GetMaxLevel() => expLevels.Count;

    public bool IsMaxLevel() => CurLv >= expLevels.Count;

    /// <summary>Returns the experience that the player needs to get from a level to the next one; -1 for the highest level.</summary>
    public int GetNextLvNeedExp(int level) => level < expLevels.Count ? expLevels[level].Exp : -1;

    /// <summary>The experience that the player's present level has cost; the level must be 1 or more.</summary>
    public int GetCurLvExp() => expLevels[CurLv - 1].Exp;

    /// <summary>Adds a listener for the level and its experience, called when the player gains experience. The next login removes all listeners.</summary>
    public void AddListener(Action<int, int> listener)
    {
        RemoveListener(listener);
        levelListener += listener;
    }

    public void RemoveListener(Action<int, int> listener) => levelListener -= listener;

    /// <summary>Sets the listener that is called when the player gets the paid track, and replaces the one before. The next login removes it.</summary>
    public void AddQualifyListener(Action<bool>? listener) => qualifyListener = listener;

    private static bool HasPaidTrack(int phase) => PlayDataControl.I.GetData(StrConst.MedalQualify_ + phase) == 1;

    private static PassBookInfo GetSeason(int phase) => new(phase, GetLoopIndex(phase), FirstPlayTime + (long)phase * SecondsPerSeason);

    private static int GetLoopIndex(int phase)
    {
        var key = $"passCheckLoopIndex_{phase}";
        if (PlayDataControl.I.GetData(key) is > 0 and var known)
            return known;
        // After the last row of the table, the first one follows again. The number is saved, so that a season keeps its row even if the table changes.
        var loop = (phase - 1) % Math.Max(MedalTimeDictionary.GetParamList().Count, 1) + 1;
        PlayDataControl.I.SetData(key, loop);
        return loop;
    }

    private (int Level, int Left) GetLevelByExp(int exp)
    {
        for (var level = 0; level < expLevels.Count; level++)
        {
            if (exp < expLevels[level].Exp)
                return (level, exp);
            exp -= expLevels[level].Exp;
        }

        return (expLevels.Count, exp);
    }

    private void EndSeason()
    {
        // Missions that the player has finished since the last visit to the home screen still count for the season that ends now.
        foreach (var mission in GetClaimableMissions())
            SetMissionStateSuccess(mission.id, mission.reward);
        InitPeriod(GetPassBookInfo());
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckRwd);
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckMission);
        // Without a refresh, open windows would still show the old season, but sell the new one.
        var windows = FerroxEntry.GetModule<UIModule>();
        foreach (var window in (BaseUI?[])[windows.GetUI<PassCheckUI>(), windows.GetUI<BuyMedalUI>(), windows.GetUI<BuyExpUI>()])
            if (window is { isInstance: true })
                window.Refresh();
    }

    private void InitPeriod(PassBookInfo info)
    {
        season = info;
        Utils_Log.LogActivity($"InitBaseInfo:  通行证期数 = {info.phase}");
        expLevels = MedalExpDictionary.GetParamList();
        allExp = SetDataManager.GetData(StrConst.AllExp_ + info.phase);
        CurLv = CalExpCanUpLevel(setExp: true, exp: 0);
        LoadRewards();
        LoadMissions();
    }
}
