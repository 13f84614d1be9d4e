namespace Proj_pavik;

/// <content>Where the player is among the chapters, each of them a planet, and the levels that they allow.</content>
public sealed partial class PlayDataManager
{
    private const string LastPlanet = "LastPlanet";
    private const string PlanetMission = "PlanetMission_";
    private const string WayOn = "NextPlanetMission";
    private const string LastLost = "LastLostMission";
    private const string GivenUp = "GivenUpMission";
    private const string Left = "LeftMission";

    /// <summary>Whether the last battle leads to another mission than the one that home shows, and the player has not been taken there yet.</summary>
    public bool HasWayOn => IsNext(GetData(WayOn));

    /// <summary>Whether it leads to a planet on which the player has never been.</summary>
    public bool HasWayToNewPlanet => HasWayOn && GetData(PlanetMission + GetPlanetChapter(GetData(WayOn))) == 0;

    private static int ChapterCount => ChapterDictionary.GetParamList().Count;

    private int CurrentChapter => GetPlanetChapter(GetLastMissionIDByMode(MissionMode.Normal));

    /// <summary>How many missions the chapter has.</summary>
    public static int GetMaxStage(int chapter) => ChapterDictionary.GetParam(chapter)?.Missions.Length ?? 0;

    /// <summary>How many missions there are from one to the other, along the chapters.</summary>
    public static int GetDicToStage(int fromMission, int toMission)
    {
        var steps = toMission % TrackStep - fromMission % TrackStep;
        for (var chapter = GetPlanetChapter(fromMission); chapter < GetPlanetChapter(toMission); chapter++)
            steps += GetMaxStage(chapter);
        return steps;
    }

    /// <summary>The planet that was chosen last; the first one in place of one that there is not.</summary>
    public int GetLastPlanetID() => GetData(LastPlanet) is var chosen && ChapterDictionary.Contain(chosen) ? chosen : 1;

    /// <summary>Remembers the planet, and the mission that is chosen there.</summary>
    public void SetPlanetMissionID(int planet, int missionId)
    {
        // Whoever turns to one that is won already comes back to the next one.
        SetData(Left, IsNext(missionId) ? 0 : GetNextMissionID());
        SetData(LastPlanet, planet);
        SetData(PlanetMission + planet, missionId);
        SetData(WayOn, 0);
    }

    /// <summary>The next mission to win: the one that home's button offers, or leads to from the one that was flown last. With everything won, the one that was chosen last.</summary>
    public int GetNextMissionID()
    {
        var chosen = GetPlanetMissionID(GetLastPlanetID());
        return Array.Find([GetData(WayOn), chosen, GetData(Left)], IsNext) is > 0 and var next ? next : FindEasiest()?.id ?? chosen;
    }

    /// <summary>The player has lost the mission. After the second time in a row he is led to where less is asked for, if that is open, and comes back when the next one there asks for more. Nothing leads him away from one that he has won before.</summary>
    public void SetMissionLost(Mission mission)
    {
        var isSecond = GetData(LastLost) == mission.id;
        // Whoever chooses it again by himself has two more tries.
        SetData(LastLost, isSecond ? 0 : mission.id);
        if (!isSecond || !IsNext(mission.id) || FindEasiest() is not { } easiest || easiest.Recpower >= mission.Recpower)
            return;
        SetData(GivenUp, mission.id);
        SetData(WayOn, easiest.id);
    }

    /// <summary>Chooses the mission that the last battle has led to. Until then the player sees the one that was chosen before.</summary>
    /// <returns>None if there is no such way.</returns>
    public Mission? GoOn()
    {
        if (!HasWayOn)
            return null;
        var mission = GetData(WayOn);
        // Whoever goes past it again is not taken back any more.
        if (mission == GetData(GivenUp))
            SetData(GivenUp, 0);
        SetPlanetMissionID(GetPlanetChapter(mission), mission);
        return MissionDictionary.GetParam(mission);
    }

    /// <summary>The mission that was chosen last on the planet, or its first one in place of one that there is not; where none was chosen yet, the player's furthest.</summary>
    public int GetPlanetMissionID(int planet) => GetData(PlanetMission + planet) switch
    {
        0 => GetLastMissionIDByMode(MissionMode.Normal),
        var chosen when MissionDictionary.Contain(chosen) => chosen,
        _ => ChapterDictionary.GetParam(planet)?.Missions.FirstOrDefault() ?? FirstMission,
    };

    /// <summary>The furthest mission of the chapter that the player has reached in that track.</summary>
    public int GetPlanetMissionID(Chapter chapter, MissionMode mode)
    {
        var missions = chapter.Missions.Select(mission => GetMissionIdByMode(mission, mode)).ToArray();
        return missions.TakeWhile(id => GetMissionFinishState(id) >= MissionFinishState.Unlock).LastOrDefault(missions.FirstOrDefault());
    }

    /// <summary>The mission that leads to the next chapter; -1 when there is none.</summary>
    public int GetNextPlanetFirstMission()
    {
        var chapter = CurrentChapter;
        return chapter < ChapterCount && ChapterDictionary.Contain(chapter) ? GetLastMissionOf(chapter) : -1;
    }

    /// <summary>The highest level that ships can have now.</summary>
    public int GetShipMaxLevel() => GetMaxLevelIn(CurrentChapter);

    /// <summary>The highest level that ships can have in the next chapter, or in this one if it is the last.</summary>
    public int GetShipMaxLevelNext() => GetMaxLevelIn(ChapterDictionary.Contain(CurrentChapter + 1) ? CurrentChapter + 1 : CurrentChapter);

    /// <summary>The highest level that ships can ever have.</summary>
    public int GetShipFinalLevel() => ChapterDictionary.GetParamList().LastOrDefault()?.MaxLevel ?? 0;

    /// <param name="starRowId">A row of <see cref="PilotStarConfig"/>.</param>
    public int GetPilotMaxLevelByStar(int starRowId) => PilotStarConfigDictionary.GetParam(starRowId)?.MaxLevel ?? 0;

    /// <inheritdoc cref="GetPilotMaxLevelByStar"/>
    public int GetCurPilotMaxLv(int starRowId) => GetPilotMaxLevelByStar(starRowId);

    // The first win leads to the next mission of its planet and track, unless one that was given up asks for less, and behind the last one to wherever least is asked for.
    // Any other win leads back to the next mission, which the player left for it.
    private void ChooseAfter(Mission won, bool isFirst)
    {
        var planet = GetPlanetChapter(won.id);
        if (!ChapterDictionary.Contain(planet))
            return;
        if (isFirst && FindFollower(won) is > 0 and var follower)
        {
            SetPlanetMissionID(planet, follower);
            SetData(WayOn, FindGivenUpBefore(follower));
            return;
        }

        SetPlanetMissionID(planet, won.id);
        SetData(WayOn, isFirst ? FindEasiest()?.id ?? 0 : GetData(Left));
    }

    /// <summary>Leads on whoever stands where nothing follows, as the game once left its players, or as a campaign that has grown finds them.</summary>
    private void CheckOldChoice()
    {
        var chosen = GetPlanetMissionID(GetLastPlanetID());
        if (!IsNext(GetData(Left)) && !IsNext(chosen) && FindFollower(MissionDictionary.GetParam(chosen)) == 0)
            SetData(WayOn, FindEasiest()?.id ?? 0);
    }

    // 0 if there is none that asks for less than the next one.
    private int FindGivenUpBefore(int next)
        => MissionDictionary.GetParam(GetData(GivenUp)) is { } lost && IsNext(lost.id) && lost.Recpower < MissionDictionary.GetParam(next)?.Recpower ? lost.id : 0;

    // On the same planet and track; 0 if there is none, or if it is locked.
    private int FindFollower(Mission? mission)
        => mission is { NextMissionID: var next } && GetPlanetChapter(next) == GetPlanetChapter(mission.id) && GetMissionFinishState(next) >= MissionFinishState.Unlock ? next : 0;

    private bool IsNext(int missionId) => MissionDictionary.Contain(missionId) && GetMissionFinishState(missionId) == MissionFinishState.Unlock;

    private Mission? FindEasiest()
        => MissionDictionary.GetParamList()
            .Where(mission => ChapterDictionary.Contain(GetPlanetChapter(mission.id)) && IsNext(mission.id) && HasTrackOf(mission.id))
            .MinBy(static mission => mission.Recpower);

    private static int GetMaxLevelIn(int chapter) => ChapterDictionary.GetParam(chapter)?.MaxLevel ?? 0;
}
