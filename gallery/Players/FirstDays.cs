using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Somebody who has just begun, and has bought nothing yet.</summary>
internal static class FirstDays
{
    /// <summary>The guide that does not begin at home.</summary>
    public const int Preparation = 4;

    private const int Seen = 3;

    // By then a guide has shown them to him.
    private const int LastWithoutStars = 1004;

    public static void Win(Mission mission)
    {
        Career.Win(mission, stars: 2);
        if (mission.id <= LastWithoutStars)
            return;
        PlayDataManager.Instance.GetMissionFinishReward(mission.id);
        TempDataManager.Instance.ObtainSaveData();
    }

    /// <summary>Has won all missions up to the one after which that guide comes, and has seen those before it.</summary>
    public static void ReadyFor(GuideGroup guide)
    {
        Career.Begin();
        foreach (var mission in MissionDictionary.GetParamList().Where(mission => mission.id <= guide.MissionID && mission.M == 1))
            Win(mission);
        foreach (var other in GuideGroupDictionary.GetParamList())
            if (other.MissionID != guide.MissionID || other.id == guide.PreGroupID)
                PlayDataControl.I.SetData($"GuideGroupState_{other.id}", Seen);
    }
}
