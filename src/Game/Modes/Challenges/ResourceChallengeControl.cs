using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The resource challenges: battles for gold, equipment and feats. The player can try each of them a few times a day.</summary>
public sealed class ResourceChallengeControl : RichControlBase<ResourceChallengeControl>
{
    private static readonly (int Mode, UIEnum Screen, IdentityValueKind Allowance)[] Modes =
    [
        ((int)BattleMode.RS_Gold, UIEnum.ChallengeModel21, IdentityValueKind.Model21Times),
        ((int)BattleMode.RS_Equip, UIEnum.ChallengeModel22, IdentityValueKind.Model22Times),
        ((int)BattleMode.RS_Maze, UIEnum.ChallengeModel23, IdentityValueKind.Model23Times),
    ];

    /// <summary>How often the player can try each challenge in a day.</summary>
    public static int DailyRSChallengeTimes => 2;

    /// <summary>How often the player can get another try of each challenge for a video, in a day.</summary>
    public static int DailyADRSChallengeTimes => 1;

    /// <summary>The challenge that the player flies now, or is about to begin.</summary>
    public ResourceChallenge? CurChallenge { get; set; }

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static List<ResourceChallenge> Levels => ResourceChallengeDictionary.GetParamList();

    /// <summary>Returns how many tries the player has each day.</summary>
    public static int GetDailyAttemptLimit(int mode)
        => Array.Find(Modes, known => known.Mode == mode) is { Mode: > 0, Allowance: var allowance } ? UserIdentityManager.GetData(allowance) : 0;

    public int GetLeftChallengeTimes(int mode) => GetDailyAttemptLimit(mode) - DailyDataControl.GetData(StrConst.DailyRSChallengeCount + mode);

    public int GetLeftAdChallengeTimes(int mode) => DailyADRSChallengeTimes - DailyDataControl.GetData(StrConst.DailyADRSChallengeCount + mode);

    /// <summary>Returns whether the player can still fight a battle today that brings the item, even if only after watching a video.</summary>
    public bool HasAttemptForItem(int item)
        => Levels.Find(row => ItemDropHelper.ContainsItem(row.Rewards, item)) is { modelId: var mode }
            && GetLeftChallengeTimes(mode) + GetLeftAdChallengeTimes(mode) > 0;

    /// <summary>Uses up one of today's tries. If none is left, gives the player another one for a watched video.</summary>
    public void ConsumeChallengeTimes(int mode)
    {
        if (GetLeftChallengeTimes(mode) > 0)
        {
            DailyDataControl.AddData(StrConst.DailyRSChallengeCount + mode, 1);
        }
        else if (GetLeftAdChallengeTimes(mode) > 0)
        {
            DailyDataControl.AddData(StrConst.DailyADRSChallengeCount + mode, 1);
            DailyDataControl.AddData(StrConst.DailyRSChallengeCount + mode, -1);
        }
    }

    /// <summary>Returns whether the player can try any challenge without watching a video.</summary>
    public bool HasLeftTime() => Array.Exists(Modes, mode => HasLeftTime(mode.Mode));

    /// <summary>Returns whether the player can try the challenge of that mode without watching a video.</summary>
    public bool HasLeftTime(int mode)
        => Array.Find(Modes, known => known.Mode == mode) is { Mode: > 0, Screen: var screen }
            && HomeControl.CheckJumpUI(screen, showMessage: false) && GetLeftChallengeTimes(mode) > 0;

    /// <summary>Returns how many tries are left today, for all open challenges together.</summary>
    public int CountRemainingAttempts()
        => Modes.Where(static mode => HomeControl.CheckJumpUI(mode.Screen, showMessage: false))
            .Sum(mode => Math.Max(0, GetLeftChallengeTimes(mode.Mode)));

    /// <summary>Remembers the level of <see cref="CurChallenge"/>.</summary>
    public void SetLastSelectDegree()
    {
        if (CurChallenge is not { } challenge)
            return;
        PlayDataControl.I.SetData(StrConst.LastRSDegree + challenge.modelId, Math.Max(1, challenge.Level));
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_ResourceChallenge_Play_, 1, challenge.modelId);
    }

    /// <summary>Returns the level that is offered first: the last one flown, until a win or a new day raises it to the highest open level.</summary>
    public int GetLastSelectDegree(int mode) => Math.Max(1, PlayDataControl.I.GetData(StrConst.LastRSDegree + mode));

    /// <summary>Called when <see cref="CurChallenge"/> is won.</summary>
    public void PassChallenge()
    {
        if (CurChallenge is not { modelId: var mode })
            return;
        ConsumeChallengeTimes(mode);
        SetLastSelectDegree();
        SelectHighestUnlockedLevel(mode);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_ResourceChallenge_Pass_, 1, mode);
    }

    public int GetTotalLevel(int mode) => Levels.Count(row => row.modelId == mode);

    public ResourceChallenge? GetRCByModelIdAndLevel(int mode, int level) => Levels.Find(row => row.modelId == mode && row.Level == level);

    public ResourceChallenge? GetRCByStageId(int stageId) => Levels.Find(row => row.StageID == stageId);

    /// <summary>Sets how many tries are left today for each challenge.</summary>
    public static void SetLeftChallengeTimes(int left)
    {
        foreach (var (mode, _, _) in Modes)
            DailyDataControl.SetData(StrConst.DailyRSChallengeCount + mode, GetDailyAttemptLimit(mode) - left);
    }

    public void ResetChallengeTimes()
    {
        foreach (var (mode, _, _) in Modes)
        {
            DailyDataControl.SetData(StrConst.DailyRSChallengeCount + mode, 0);
            DailyDataControl.SetData(StrConst.DailyADRSChallengeCount + mode, 0);
            SelectHighestUnlockedLevel(mode);
        }

        RedDotCtr.I.NotifyAll(RedDotType.ResourceChallenge);
    }

    /// <summary>Closes the window that lists the challenges.</summary>
    public void CloseRSUI() => EasyFunction.TryCloseView<ResourceChallengeUI>();

    // Chooses the highest level that is open to the player, because it pays most.
    private static void SelectHighestUnlockedLevel(int mode)
    {
        if (Levels.FindLast(row => row.modelId == mode && PlayDataManager.Instance.CheckPassWithUnlock(row.LockID, showMessage: false)) is { } highest)
            PlayDataControl.I.SetData(StrConst.LastRSDegree + mode, highest.Level);
    }
}
