namespace Proj_pavik;

/// <content>
/// The player's progress in the campaign.
/// The id of a mission is 1000 times its chapter, plus 100 for each harder track, plus its number in the chapter.
/// </content>
public sealed partial class PlayDataManager
{
    private const int MissionIdsPerChapter = 1000;
    private const int MissionIdsPerTrack = 100;

    // The furthest mission of each track; cached, because level caps and red dots need it very often. 0 means that the mission has to be searched for again.
    private readonly int[] furthestMissionIds = new int[3];

    public static int GetMissionIdByMode(int missionId, MissionMode mode) => missionId + (int)mode * MissionIdsPerTrack;

    public static int GetPlanetChapter(int missionId) => missionId / MissionIdsPerChapter;

    /// <summary>The number of the mission as players see it, such as "2-7". It is the same on every track.</summary>
    public static string FormatMissionNumber(int missionId) => $"{GetPlanetChapter(missionId)}-{missionId % MissionIdsPerTrack}";

    /// <summary>The number of the mission and the name of its track, such as "Hard mission 2-7".</summary>
    public static string FormatMissionNumberWithTrack(int missionId)
        => LangText.GetFormat($"Loading_Track{(int)GetMissionMode(missionId)}", FormatMissionNumber(missionId));

    public static MissionMode GetMissionMode(int missionId) => (MissionMode)(missionId % MissionIdsPerChapter / MissionIdsPerTrack);

    /// <summary>The position of the mission in its chapter, from 0 on.</summary>
    public static int GetIndexInChapter(int missionId) => missionId % MissionIdsPerTrack - 1;

    /// <summary>
    /// The state of a mission.
    /// On a harder track, it opens when the player has won the same mission on the easier track, and the one before on its own track.
    /// </summary>
    public MissionFinishState GetMissionFinishState(int missionId)
    {
        var stored = GetStoredMissionState(missionId);
        if (IsNormalMission(missionId) || stored != MissionFinishState.IsLock || !IsPassed(missionId - MissionIdsPerTrack))
            return stored;
        var place = missionId % MissionIdsPerChapter;
        if (place % MissionIdsPerTrack != 1)
            return Open(IsPassed(missionId - 1));
        var chapter = GetPlanetChapter(missionId);
        return Open(chapter == 1 || IsPassed(GetChapterLastMissionId(chapter - 1) + place - 1));

        static MissionFinishState Open(bool isOpen) => isOpen ? MissionFinishState.Unlock : MissionFinishState.IsLock;
    }

    /// <summary>Sets the state of a mission, but never back to an earlier one.</summary>
    public void SetMissionFinishState(int missionId, MissionFinishState state)
    {
        if (GetStoredMissionState(missionId) < state)
            SetData(StrConst.P_M2 + missionId, (int)state);
        if (GetLastMissionIDByMode(MissionMode.Normal) < missionId)
            SetData("LastUnlockMission", missionId);
    }

    /// <summary>Marks a mission as won, and opens the next one.</summary>
    public void SetMissionPass(Mission mission)
    {
        var isFirst = !IsPassed(mission.id);
        SetMissionFinishState(mission.id, MissionFinishState.Pass);
        var next = mission.NextMissionID;
        if (MissionDictionary.Contain(next) && (IsNormalMission(mission.id) || IsPassed(next - MissionIdsPerTrack)))
        {
            SetMissionFinishState(next, MissionFinishState.Unlock);
            GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopUnlock, DevelopTarget.Unlock, DevelopObject.NormalLevel, next, 0, 0);
        }

        SetData(LastLostMissionKey, 0);
        ChooseNextMission(mission, isFirst);
        SendPlayEvent(PlayEvent.P_M1, mission.id);
    }

    /// <summary>Opens the next mission for players who had won the last mission of the campaign before the campaign became longer.</summary>
    public void CheckOldMissionData()
    {
        var last = GetLastMissionIDByMode(MissionMode.Normal);
        if (IsPassed(last) && MissionDictionary.Contain(last) && MissionDictionary.GetParam(last) is { NextMissionID: > 0 and var next })
            SetMissionFinishState(next, MissionFinishState.Unlock);
    }

    /// <summary>The furthest mission that the player has reached in that track.</summary>
    public int GetLastMissionIDByMode(MissionMode mode)
    {
        ref var last = ref furthestMissionIds[(int)mode];
        if (last == 0)
            last = FindFurthestMissionId(mode);
        return last;
    }

    /// <summary>The last normal mission that the player has won; the first mission if the player has won none.</summary>
    public int GetLastPassMissionID()
    {
        var last = GetLastMissionIDByMode(MissionMode.Normal);
        if (last % MissionIdsPerTrack != 1)
            return IsPassed(last) ? last : last - 1;
        return last == FirstMissionId ? FirstMissionId : GetChapterLastMissionId(GetPlanetChapter(last) - 1);
    }

    /// <summary>How often the player has won the mission.</summary>
    public int GetMissionPassTime(int missionId) => GetData(StrConst.P_M1 + missionId);

    /// <summary>Whether the player has won this mission. If not, a message can tell the player to win it first.</summary>
    public bool CheckPassWithUnlock(int missionId, bool showMessage)
    {
        if (missionId == 0 || IsPassed(missionId))
            return true;
        if (showMessage)
            EasyFunction.ShowMessage(GetRequirementText(missionId));
        return false;
    }

    /// <summary>Whether the screen is unlocked. If not, a message can tell the player which mission has to be won first.</summary>
    public bool CheckPassWithUnlock(UIEnum screen, bool showMessage)
    {
        var row = (int)screen + 1;
        return !JumpUICheckDictionary.Contain(row) || CheckPassWithUnlock(JumpUICheckDictionary.GetParam(row)!.LevelLimit, showMessage);
    }

    /// <summary>Whether the autopilot is unlocked. There are two missions that unlock it; one of them is enough.</summary>
    public bool IsAutopilotUnlocked()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        return CheckPassWithUnlock(constants.AutoBattleUnlock, showMessage: false) || IsPassed(constants.AutoBattleUnlockSooner);
    }

    /// <summary>Whether winning the mission unlocks a feature that is still locked.</summary>
    public bool UnlocksFeature(int missionId)
        => JumpUICheckDictionary.GetParamList().Exists(row => row.LevelLimit == missionId && !HomeControl.CheckJumpUI(row.EnumCount, showMessage: false))
            || (missionId == ConfigMgr.Instance.constSettingConfig.AutoBattleUnlockSooner && !IsAutopilotUnlocked());

    /// <summary>Writes a text that tells the player which mission has to be won first.</summary>
    public static string GetRequirementText(int missionId)
        => LangText.GetFormat(IsNormalMission(missionId) ? "xuyaotongguan" : $"xuyaotongguan{(int)GetMissionMode(missionId)}", FormatMissionNumber(missionId));

    private static bool IsNormalMission(int missionId) => missionId % MissionIdsPerChapter < MissionIdsPerTrack;

    private static int GetChapterLastMissionId(int chapter) => ChapterDictionary.GetParam(chapter)?.Missions.LastOrDefault() ?? 0;

    private static void SendPlayEvent(PlayEvent what, int id) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, 1, id);

    // Whether the player can already choose the track of this mission; the harder tracks open later.
    private bool IsTrackUnlocked(int missionId) => IsNormalMission(missionId) || CheckPassWithUnlock(UIEnum.SelectMissionMode, showMessage: false);

    private MissionFinishState GetStoredMissionState(int missionId) => (MissionFinishState)GetData(StrConst.P_M2 + missionId);

    // Won missions are always stored as such. GetMissionFinishState looks at other missions only to find out whether this one is open.
    private bool IsPassed(int missionId) => GetStoredMissionState(missionId) >= MissionFinishState.Pass;

    private int FindFurthestMissionId(MissionMode mode)
    {
        var last = GetMissionIdByMode(FirstMissionId, mode);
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

    private void InvalidateFurthestMissionsIfAffected(string key)
    {
        if (key.StartsWith(StrConst.P_M2, StringComparison.Ordinal))
            InvalidateFurthestMissions();
    }

    private void InvalidateFurthestMissions() => Array.Clear(furthestMissionIds);
}
