namespace Proj_pavik;

/// <content>Where the player is among the chapters, each of them a planet, and the levels that they allow.</content>
public sealed partial class PlayDataManager
{
    private const string LastPlanet = "LastPlanet";
    private const string PlanetMission = "PlanetMission_";
    private const string NextPlanetMission = "NextPlanetMission";

    /// <summary>Whether the last win has opened the way to another planet, which the player has not gone yet.</summary>
    public bool HasNextPlanet => ChapterDictionary.Contain(GetPlanetChapter(GetData(NextPlanetMission)));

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
        SetData(LastPlanet, planet);
        SetData(PlanetMission + planet, missionId);
        SetData(NextPlanetMission, 0);
    }

    /// <summary>Chooses the planet that the last win has led to. Until then the player sees the one that he has won.</summary>
    /// <returns>None if there is no such way.</returns>
    public Chapter? GoToNextPlanet()
    {
        if (!HasNextPlanet)
            return null;
        var mission = GetData(NextPlanetMission);
        SetPlanetMissionID(GetPlanetChapter(mission), mission);
        return ChapterDictionary.GetParam(GetPlanetChapter(mission));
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

    private void ChooseAfter(int wonMission, int next)
    {
        var (wonPlanet, nextPlanet) = (GetPlanetChapter(wonMission), GetPlanetChapter(next));
        SetPlanetMissionID(wonPlanet, nextPlanet == wonPlanet ? next : wonMission);
        if (nextPlanet != wonPlanet)
            SetData(NextPlanetMission, next);
    }

    private static int GetMaxLevelIn(int chapter) => ChapterDictionary.GetParam(chapter)?.MaxLevel ?? 0;
}
