using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Simulates the first days of a player who has just begun, and has bought nothing yet.</summary>
public static class NewPlayerSimulator
{
    /// <summary>The guide about the preparation for a battle, the only one that doesn't begin at home.</summary>
    public const int PreparationGuideId = 4;

    private const int SeenGuideState = 3;

    // After this mission, a guide explains the rewards for stars. The simulated player takes them only from then on.
    private const int LastStarlessMissionId = 1004;
    private const int SecondDayMissionId = 1009;

    /// <summary>The button of a window that opens before a guide and waits for a tap: rewards, news of more power, or the gift for the login.</summary>
    public static SceneObject? ButtonBeforeGuide
    {
        get
        {
            SceneObject?[] buttons =
            [
                FindButton<MessageUI>("StarPower"),
                FindButton<UniversalRewardUI>("Btn_Obtain"),
                FindButton<GetShipUI>("btnBGClose"),
                FindButton<SevenDayLoginUI>("btn_exit"),
            ];
            return buttons.FirstOrDefault(static button => button is { ActiveInHierarchy: true } && TapHitTest.FindTapPosition(button) is not null);
        }
    }

    /// <summary>Wins the mission; the ninth one begins the player's second day.</summary>
    public static void WinMission(Mission mission)
    {
        if (mission.id == SecondDayMissionId)
            SkipToNextDay();
        CareerSimulator.WinMission(mission, stars: 2);
        if (mission.id <= LastStarlessMissionId)
            return;
        PlayDataManager.Instance.GetMissionFinishReward(mission.id);
        TempDataManager.Instance.ObtainSaveData();
    }

    /// <summary>Wins all missions that have to be won before the guide begins, and marks earlier guides as seen.</summary>
    public static void PrepareForGuide(GuideGroup guide)
    {
        CareerSimulator.StartAsNewPlayer();
        foreach (var mission in MissionDictionary.GetParamList().Where(mission => mission.id <= guide.MissionID && mission.M == 1))
            WinMission(mission);
        foreach (var other in GuideGroupDictionary.GetParamList())
            if (other.MissionID != guide.MissionID || other.id == guide.PreGroupID)
                PlayDataControl.I.SetData($"GuideGroupState_{other.id}", SeenGuideState);
    }

    private static void SkipToNextDay()
    {
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddDays(1);
        CountdownControl.I.RefreshTimeScale();
        // Ends all countdowns that are over, by asking for one of them.
        CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshZero);
        HangupControl.I.SetGetHangupRwdTimer();
    }

    private static SceneObject? FindButton<T>(string button) where T : BaseUI => WindowFinder.FindOpenWindow<T>()?.objectList.GetValueOrDefault(button);
}
