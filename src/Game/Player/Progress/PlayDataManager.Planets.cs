namespace Proj_pavik;

/// <content>
/// The planet and mission that the player has chosen, where the home screen leads next,
/// and the highest levels that the reached chapter allows.
/// </content>
public sealed partial class PlayDataManager
{
    private const string LastPlanetKey = "LastPlanet";
    private const string PlanetMissionKeyPrefix = "PlanetMission_";
    private const string NextMissionKey = "NextPlanetMission";
    private const string LastLostMissionKey = "LastLostMission";
    private const string GivenUpMissionKey = "GivenUpMission";
    private const string ReturnMissionKey = "LeftMission";

    /// <summary>Whether the home screen still has to move on to another mission after the last battle.</summary>
    public bool HasPendingNextMission => IsUnlockedUnwonMission(GetData(NextMissionKey));

    /// <summary>Whether the home screen still has to move on to a mission on a planet that is new to the player.</summary>
    public bool IsNextMissionOnNewPlanet => HasPendingNextMission && GetData(PlanetMissionKeyPrefix + GetPlanetChapter(GetData(NextMissionKey))) == 0;

    private static int ChapterCount => ChapterDictionary.GetParamList().Count;

    private int CurrentChapterId => GetPlanetChapter(GetLastMissionIDByMode(MissionMode.Normal));

    /// <summary>How many missions the chapter has.</summary>
    public static int GetMaxStage(int chapter) => ChapterDictionary.GetParam(chapter)?.Missions.Length ?? 0;

    /// <summary>Returns how many missions lead from the first mission to the second one, counted through all chapters between them.</summary>
    public static int GetDicToStage(int fromMission, int toMission)
    {
        var steps = toMission % MissionIdsPerTrack - fromMission % MissionIdsPerTrack;
        for (var chapter = GetPlanetChapter(fromMission); chapter < GetPlanetChapter(toMission); chapter++)
            steps += GetMaxStage(chapter);
        return steps;
    }

    /// <summary>The planet that the player has chosen last; the first one if the saved planet doesn't exist.</summary>
    public int GetLastPlanetID() => GetData(LastPlanetKey) is var chosen && ChapterDictionary.Contain(chosen) ? chosen : 1;

    /// <summary>Saves the planet that the player has chosen, and the chosen mission there.</summary>
    public void SetPlanetMissionID(int planet, int missionId)
    {
        // If the player has already won the chosen mission, the next one to win is saved under ReturnMissionKey, and home leads back there afterwards.
        SetData(ReturnMissionKey, IsUnlockedUnwonMission(missionId) ? 0 : GetNextMissionID());
        SetData(LastPlanetKey, planet);
        SetData(PlanetMissionKeyPrefix + planet, missionId);
        SetData(NextMissionKey, 0);
    }

    /// <summary>The next mission to win, to which the home screen leads. If the player has won all missions, returns the one that was chosen last.</summary>
    public int GetNextMissionID()
    {
        var chosen = GetPlanetMissionID(GetLastPlanetID());
        var next = Array.Find([GetData(NextMissionKey), chosen, GetData(ReturnMissionKey)], IsUnlockedUnwonMission);
        return next > 0 ? next : FindEasiestUnlockedUnwonMission()?.id ?? chosen;
    }

    /// <summary>
    /// Counts a lost mission.
    /// After two losses in a row, home leads to an open mission that needs less power, unless the player has won the lost one before.
    /// </summary>
    public void RecordLossAndOfferEasierMission(Mission mission)
    {
        var isSecond = GetData(LastLostMissionKey) == mission.id;
        // The second loss clears the saved mission. So if the player chooses the same mission again, two more losses are needed until home leads away from it.
        SetData(LastLostMissionKey, isSecond ? 0 : mission.id);
        if (!isSecond || !IsUnlockedUnwonMission(mission.id) || FindEasiestUnlockedUnwonMission() is not { } easiest || easiest.Recpower >= mission.Recpower)
            return;
        SetData(GivenUpMissionKey, mission.id);
        SetData(NextMissionKey, easiest.id);
    }

    /// <summary>Selects the mission to which the last battle leads. Until this call, the home screen shows the mission that was selected before.</summary>
    /// <returns>The mission; null if the last battle leads to no other mission.</returns>
    public Mission? MoveToNextMission()
    {
        if (!HasPendingNextMission)
            return null;
        var mission = GetData(NextMissionKey);
        // The player is back at the mission that was given up, so home doesn't have to lead there again.
        if (mission == GetData(GivenUpMissionKey))
            SetData(GivenUpMissionKey, 0);
        SetPlanetMissionID(GetPlanetChapter(mission), mission);
        return MissionDictionary.GetParam(mission);
    }

    /// <summary>
    /// The mission that the player chose last on the planet;
    /// the furthest mission in the campaign if none was chosen yet; the planet's first one if the chosen one no longer exists.
    /// </summary>
    public int GetPlanetMissionID(int planet) => GetData(PlanetMissionKeyPrefix + planet) switch
    {
        0 => GetLastMissionIDByMode(MissionMode.Normal),
        var chosen when MissionDictionary.Contain(chosen) => chosen,
        _ => ChapterDictionary.GetParam(planet)?.Missions.FirstOrDefault() ?? FirstMissionId,
    };

    /// <summary>The furthest mission of the chapter that the player has reached in that track.</summary>
    public int GetPlanetMissionID(Chapter chapter, MissionMode mode)
    {
        var missions = chapter.Missions.Select(mission => GetMissionIdByMode(mission, mode)).ToArray();
        return missions.TakeWhile(id => GetMissionFinishState(id) >= MissionFinishState.Unlock).LastOrDefault(missions.FirstOrDefault());
    }

    /// <summary>The mission that opens the next chapter; -1 if there is none.</summary>
    public int GetNextPlanetFirstMission()
    {
        var chapter = CurrentChapterId;
        return chapter < ChapterCount && ChapterDictionary.Contain(chapter) ? GetChapterLastMissionId(chapter) : -1;
    }

    /// <summary>The highest level that ships can have now.</summary>
    public int GetShipMaxLevel() => GetChapterMaxLevel(CurrentChapterId);

    /// <summary>The highest level that ships can have in the next chapter. In the last chapter, returns the present highest level.</summary>
    public int GetShipMaxLevelNext() => GetChapterMaxLevel(ChapterDictionary.Contain(CurrentChapterId + 1) ? CurrentChapterId + 1 : CurrentChapterId);

    /// <summary>The highest level that ships can ever have.</summary>
    public int GetShipFinalLevel() => ChapterDictionary.GetParamList().LastOrDefault()?.MaxLevel ?? 0;

    /// <param name="starRowId">A row of <see cref="PilotStarConfig"/>.</param>
    public int GetPilotMaxLevelByStar(int starRowId) => PilotStarConfigDictionary.GetParam(starRowId)?.MaxLevel ?? 0;

    /// <inheritdoc cref="GetPilotMaxLevelByStar"/>
    public int GetCurPilotMaxLv(int starRowId) => GetPilotMaxLevelByStar(starRowId);

    // After the first win of a mission, home leads to the next mission of the same planet and track, or to one that was given up and needs less power.
    // If no mission follows, home leads to the open mission that needs the least power.
    // If the player wins an old mission again, home leads back to the next one to win (ReturnMissionKey).
    private void ChooseNextMission(Mission won, bool isFirst)
    {
        var planet = GetPlanetChapter(won.id);
        if (!ChapterDictionary.Contain(planet))
            return;
        if (isFirst && FindFollowingMissionId(won) is > 0 and var follower)
        {
            SetPlanetMissionID(planet, follower);
            SetData(NextMissionKey, FindEasierGivenUpMissionId(follower));
            return;
        }

        SetPlanetMissionID(planet, won.id);
        SetData(NextMissionKey, isFirst ? FindEasiestUnlockedUnwonMission()?.id ?? 0 : GetData(ReturnMissionKey));
    }

    /// <summary>
    /// If the player has won the selected mission and none follows it, makes home lead to the open mission that needs the least power.
    /// Older versions left players at such a mission, and the campaign may have become longer since.
    /// </summary>
    private void RepairSelectedMission()
    {
        var chosen = GetPlanetMissionID(GetLastPlanetID());
        if (!IsUnlockedUnwonMission(GetData(ReturnMissionKey))
            && !IsUnlockedUnwonMission(chosen)
            && FindFollowingMissionId(MissionDictionary.GetParam(chosen)) == 0)
            SetData(NextMissionKey, FindEasiestUnlockedUnwonMission()?.id ?? 0);
    }

    // Returns the mission that was given up after two losses, if it needs less power than the given next mission; otherwise 0.
    private int FindEasierGivenUpMissionId(int next)
    {
        if (MissionDictionary.GetParam(GetData(GivenUpMissionKey)) is not { } lost || !IsUnlockedUnwonMission(lost.id))
            return 0;
        return lost.Recpower < MissionDictionary.GetParam(next)?.Recpower ? lost.id : 0;
    }

    // The mission after this one on the same planet and track; 0 if there is none, or if it is locked.
    private int FindFollowingMissionId(Mission? mission)
    {
        if (mission is not { NextMissionID: var next } || GetPlanetChapter(next) != GetPlanetChapter(mission.id))
            return 0;
        return GetMissionFinishState(next) >= MissionFinishState.Unlock ? next : 0;
    }

    private bool IsUnlockedUnwonMission(int missionId) => MissionDictionary.Contain(missionId) && GetMissionFinishState(missionId) == MissionFinishState.Unlock;

    private Mission? FindEasiestUnlockedUnwonMission()
        => MissionDictionary.GetParamList()
            .Where(mission => ChapterDictionary.Contain(GetPlanetChapter(mission.id)) && IsUnlockedUnwonMission(mission.id) && IsTrackUnlocked(mission.id))
            .MinBy(static mission => mission.Recpower);

    private static int GetChapterMaxLevel(int chapter) => ChapterDictionary.GetParam(chapter)?.MaxLevel ?? 0;
}
