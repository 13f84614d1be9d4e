using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Battles for gold, equipment and feats, each a few times a day.</summary>
public sealed class ResourceChallengeControl : RichControlBase<ResourceChallengeControl>
{
    private static readonly (int Mode, UIEnum Screen, IdentityValueKind Allowance)[] Modes =
    [
        ((int)BattleMode.RS_Gold, UIEnum.ChallengeModel21, IdentityValueKind.Model21Times),
        ((int)BattleMode.RS_Equip, UIEnum.ChallengeModel22, IdentityValueKind.Model22Times),
        ((int)BattleMode.RS_Maze, UIEnum.ChallengeModel23, IdentityValueKind.Model23Times),
    ];

    /// <summary>How often each can be fought in a day.</summary>
    public static int DailyRSChallengeTimes => 2;

    /// <summary>How often a video brings another try.</summary>
    public static int DailyADRSChallengeTimes => 1;

    /// <summary>The one that is flown, or about to be.</summary>
    public ResourceChallenge? CurChallenge { get; set; }

    private static DailyDataControl Today => DailyDataControl.I;

    private static List<ResourceChallenge> Levels => ResourceChallengeDictionary.GetParamList();

    /// <summary>The tries that the player has each day.</summary>
    public static int GetAllowance(int mode)
        => Array.Find(Modes, known => known.Mode == mode) is { Mode: > 0, Allowance: var allowance } ? UserIdentityManager.GetData(allowance) : 0;

    public int GetLeftChallengeTimes(int mode) => GetAllowance(mode) - Today.GetData(StrConst.DailyRSChallengeCount + mode);

    public int GetLeftAdChallengeTimes(int mode) => DailyADRSChallengeTimes - Today.GetData(StrConst.DailyADRSChallengeCount + mode);

    /// <summary>Whether a battle that brings the item can be fought today, be it for a video.</summary>
    public bool HasTryFor(int item) => Levels.Find(row => ItemDropHelper.Names(row.Rewards, item)) is { modelId: var mode } && GetLeftChallengeTimes(mode) + GetLeftAdChallengeTimes(mode) > 0;

    /// <summary>Uses a try. Without one, a watched video becomes the next.</summary>
    public void ConsumeChallengeTimes(int mode)
    {
        if (GetLeftChallengeTimes(mode) > 0)
        {
            Today.AddData(StrConst.DailyRSChallengeCount + mode, 1);
        }
        else if (GetLeftAdChallengeTimes(mode) > 0)
        {
            Today.AddData(StrConst.DailyADRSChallengeCount + mode, 1);
            Today.AddData(StrConst.DailyRSChallengeCount + mode, -1);
        }
    }

    /// <summary>Whether any of them can be fought without a video.</summary>
    public bool HasLeftTime() => Array.Exists(Modes, mode => HasLeftTime(mode.Mode));

    /// <summary>Whether that one can be fought without a video.</summary>
    public bool HasLeftTime(int mode)
        => Array.Find(Modes, known => known.Mode == mode) is { Mode: > 0, Screen: var screen } && HomeControl.CheckJumpUI(screen, showMessage: false) && GetLeftChallengeTimes(mode) > 0;

    /// <summary>The tries of all that are open.</summary>
    public int CountLeftTimes() => Modes.Where(static mode => HomeControl.CheckJumpUI(mode.Screen, showMessage: false)).Sum(mode => Math.Max(0, GetLeftChallengeTimes(mode.Mode)));

    /// <summary>Remembers the level of <see cref="CurChallenge"/>.</summary>
    public void SetLastSelectDegree()
    {
        if (CurChallenge is not { } challenge)
            return;
        PlayDataControl.I.SetData(StrConst.LastRSDegree + challenge.modelId, Math.Max(1, challenge.Level));
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_ResourceChallenge_Play_, 1, challenge.modelId);
    }

    /// <summary>The level that is offered first: the last one flown, until a win or a new day raises it to the highest that is open.</summary>
    public int GetLastSelectDegree(int mode) => Math.Max(1, PlayDataControl.I.GetData(StrConst.LastRSDegree + mode));

    /// <summary><see cref="CurChallenge"/> is won.</summary>
    public void PassChallenge()
    {
        if (CurChallenge is not { modelId: var mode })
            return;
        ConsumeChallengeTimes(mode);
        SetLastSelectDegree();
        ChooseHighest(mode);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_ResourceChallenge_Pass_, 1, mode);
    }

    public int GetTotalLevel(int mode) => Levels.Count(row => row.modelId == mode);

    public ResourceChallenge? GetRCByModelIdAndLevel(int mode, int level) => Levels.Find(row => row.modelId == mode && row.Level == level);

    public ResourceChallenge? GetRCByStageId(int stageId) => Levels.Find(row => row.StageID == stageId);

    /// <summary>Each of them has so many tries left today.</summary>
    public static void SetLeftChallengeTimes(int left)
    {
        foreach (var (mode, _, _) in Modes)
            Today.SetData(StrConst.DailyRSChallengeCount + mode, GetAllowance(mode) - left);
    }

    public void ResetChallengeTimes()
    {
        foreach (var (mode, _, _) in Modes)
        {
            Today.SetData(StrConst.DailyRSChallengeCount + mode, 0);
            Today.SetData(StrConst.DailyADRSChallengeCount + mode, 0);
            ChooseHighest(mode);
        }

        RedDotCtr.I.NotifyAll(RedDotType.ResourceChallenge);
    }

    /// <summary>Closes the window that lists them.</summary>
    public void CloseRSUI() => EasyFunction.TryCloseView<ResourceChallengeUI>();

    // It pays most.
    private static void ChooseHighest(int mode)
    {
        if (Levels.FindLast(row => row.modelId == mode && PlayDataManager.Instance.CheckPassWithUnlock(row.LockID, showMessage: false)) is { } highest)
            PlayDataControl.I.SetData(StrConst.LastRSDegree + mode, highest.Level);
    }
}
