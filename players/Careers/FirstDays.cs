using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Somebody who has just begun, and has bought nothing yet.</summary>
public static class FirstDays
{
    /// <summary>The guide that does not begin at home.</summary>
    public const int Preparation = 4;

    private const int Seen = 3;

    // By then a guide has shown them to him.
    private const int LastWithoutStars = 1004;
    private const int FirstOfSecondDay = 1009;

    /// <summary>What comes before any guide and waits for a tap: rewards, news of more power, the login's gift.</summary>
    public static SceneObject? Waiting => ((SceneObject?[])[Find<MessageUI>("StarPower"), Find<UniversalRewardUI>("Btn_Obtain"), Find<GetShipUI>("btnBGClose"), Find<SevenDayLoginUI>("btn_exit")])
        .FirstOrDefault(static button => button is { ActiveInHierarchy: true } && Finger.FindPlace(button) is not null);

    /// <summary>Wins it, and the ninth one on his second day.</summary>
    public static void Win(Mission mission)
    {
        if (mission.id == FirstOfSecondDay)
            Sleep();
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

    private static void Sleep()
    {
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddDays(1);
        CountdownControl.I.RefreshTimeScale();
        // Whoever asks for a countdown that is over lets all of them end.
        CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshZero);
        HangupControl.I.SetGetHangupRwdTimer();
    }

    private static SceneObject? Find<T>(string button) where T : BaseUI => FerroxEntry.GetModule<UIModule>().GetUI<T>() is { isInstance: true } window ? window.objectList.GetValueOrDefault(button) : null;
}
