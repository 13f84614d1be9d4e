namespace Proj_pavik;

/// <content>How far the player is in the campaign: 1 is added to a mission's id for each further one, 100 for each harder track, 1000 for each chapter.</content>
public sealed partial class PlayDataManager
{
    private const int ChapterStep = 1000;
    private const int TrackStep = 100;

    // By track. Level caps, red dots and the ticks of the clock ask for it all the time; 0 until it is looked for again.
    private readonly int[] furthest = new int[3];

    public static int GetMissionIdByMode(int missionId, MissionMode mode) => missionId + (int)mode * TrackStep;

    public static int GetPlanetChapter(int missionId) => missionId / ChapterStep;

    /// <summary>As players know it, "2-7", on every track.</summary>
    public static string GetNumber(int missionId) => $"{GetPlanetChapter(missionId)}-{missionId % TrackStep}";

    /// <summary>With the track, "Hard mission 2-7".</summary>
    public static string GetFullNumber(int missionId) => LangText.GetFormat($"Loading_Track{(int)GetMode(missionId)}", GetNumber(missionId));

    public static MissionMode GetMode(int missionId) => (MissionMode)(missionId % ChapterStep / TrackStep);

    /// <summary>In the order of play, from 0 on.</summary>
    public static int GetPlace(int missionId) => missionId % TrackStep - 1;

    /// <summary>Harder missions open by themselves: when the same one is passed on the track below, and the one before on their own.</summary>
    public MissionFinishState GetMissionFinishState(int missionId)
    {
        var stored = GetStoredState(missionId);
        if (IsNormal(missionId) || stored != MissionFinishState.IsLock || !IsPassed(missionId - TrackStep))
            return stored;
        var place = missionId % ChapterStep;
        if (place % TrackStep != 1)
            return Open(IsPassed(missionId - 1));
        var chapter = GetPlanetChapter(missionId);
        return Open(chapter == 1 || IsPassed(GetLastMissionOf(chapter - 1) + place - 1));

        static MissionFinishState Open(bool isOpen) => isOpen ? MissionFinishState.Unlock : MissionFinishState.IsLock;
    }

    /// <summary>Never takes anything back.</summary>
    public void SetMissionFinishState(int missionId, MissionFinishState state)
    {
        if (GetStoredState(missionId) < state)
            SetData(StrConst.P_M2 + missionId, (int)state);
        if (GetLastMissionIDByMode(MissionMode.Normal) < missionId)
            SetData("LastUnlockMission", missionId);
    }

    /// <summary>Opens the next one as well.</summary>
    public void SetMissionPass(Mission mission)
    {
        var isFirst = !IsPassed(mission.id);
        SetMissionFinishState(mission.id, MissionFinishState.Pass);
        var next = mission.NextMissionID;
        if (MissionDictionary.Contain(next) && (IsNormal(mission.id) || IsPassed(next - TrackStep)))
        {
            SetMissionFinishState(next, MissionFinishState.Unlock);
            GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopUnlock, DevelopTarget.Unlock, DevelopObject.NormalLevel, next, 0, 0);
        }

        SetData(LastLost, 0);
        ChooseAfter(mission, isFirst);
        TellPlay(PlayEvent.P_M1, mission.id);
    }

    /// <summary>Opens what a longer campaign has put behind the player's last mission.</summary>
    public void CheckOldMissionData()
    {
        var last = GetLastMissionIDByMode(MissionMode.Normal);
        if (IsPassed(last) && MissionDictionary.Contain(last) && MissionDictionary.GetParam(last) is { NextMissionID: > 0 and var next })
            SetMissionFinishState(next, MissionFinishState.Unlock);
    }

    /// <summary>The furthest mission that the player has reached in that track.</summary>
    public int GetLastMissionIDByMode(MissionMode mode)
    {
        ref var last = ref furthest[(int)mode];
        if (last == 0)
            last = FindFurthest(mode);
        return last;
    }

    /// <summary>The furthest normal mission that is behind the player; the first one for who has passed none.</summary>
    public int GetLastPassMissionID()
    {
        var last = GetLastMissionIDByMode(MissionMode.Normal);
        if (last % TrackStep != 1)
            return IsPassed(last) ? last : last - 1;
        return last == FirstMission ? FirstMission : GetLastMissionOf(GetPlanetChapter(last) - 1);
    }

    /// <summary>How often the player has passed it.</summary>
    public int GetMissionPassTime(int missionId) => GetData(StrConst.P_M1 + missionId);

    /// <summary>Whether that mission is behind the player; if not, a message can say so.</summary>
    public bool CheckPassWithUnlock(int missionId, bool showMessage)
    {
        if (missionId == 0 || IsPassed(missionId))
            return true;
        if (showMessage)
            EasyFunction.ShowMessage(TellLack(missionId));
        return false;
    }

    /// <summary>Whether the screen is open to the player; if not, a message can say what is missing.</summary>
    public bool CheckPassWithUnlock(UIEnum screen, bool showMessage)
    {
        var row = (int)screen + 1;
        return !JumpUICheckDictionary.Contain(row) || CheckPassWithUnlock(JumpUICheckDictionary.GetParam(row)!.LevelLimit, showMessage);
    }

    /// <summary>Whether the player's ship may fly by itself. Each of two missions is enough for that.</summary>
    public bool HasAutopilot()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        return CheckPassWithUnlock(constants.AutoBattleUnlock, showMessage: false) || IsPassed(constants.AutoBattleUnlockSooner);
    }

    /// <summary>Whether the mission would open anything: what has two missions may be open already.</summary>
    public bool OpensAnything(int missionId)
        => JumpUICheckDictionary.GetParamList().Exists(row => row.LevelLimit == missionId && !HomeControl.CheckJumpUI(row.EnumCount, showMessage: false))
            || (missionId == ConfigMgr.Instance.constSettingConfig.AutoBattleUnlockSooner && !HasAutopilot());

    /// <summary>Says which mission has to be won first.</summary>
    public static string TellLack(int missionId) => LangText.GetFormat(IsNormal(missionId) ? "xuyaotongguan" : $"xuyaotongguan{(int)GetMode(missionId)}", GetNumber(missionId));

    private static bool IsNormal(int missionId) => missionId % ChapterStep < TrackStep;

    private static int GetLastMissionOf(int chapter) => ChapterDictionary.GetParam(chapter)?.Missions.LastOrDefault() ?? 0;

    private static void TellPlay(PlayEvent what, int id) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, 1, id);

    // Harder tracks are chosen only once they are open.
    private bool HasTrackOf(int missionId) => IsNormal(missionId) || CheckPassWithUnlock(UIEnum.SelectMissionMode, showMessage: false);

    private MissionFinishState GetStoredState(int missionId) => (MissionFinishState)GetData(StrConst.P_M2 + missionId);

    // Only what was passed is stored as such.
    private bool IsPassed(int missionId) => GetStoredState(missionId) >= MissionFinishState.Pass;

    private int FindFurthest(MissionMode mode)
    {
        var last = GetMissionIdByMode(FirstMission, mode);
        foreach (var chapter in ChapterDictionary.GetParamList())
        {
            foreach (var mission in chapter.Missions)
            {
                var id = GetMissionIdByMode(mission, mode);
                if (GetMissionFinishState(id) < MissionFinishState.Unlock)
                    return last;
                last = id;
            }
        }

        return last;
    }

    private void ForgetFurthestIfIn(string key)
    {
        if (key.StartsWith(StrConst.P_M2, StringComparison.Ordinal))
            ForgetFurthest();
    }

    private void ForgetFurthest() => Array.Clear(furthest);
}
