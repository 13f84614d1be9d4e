using ExploreSystem.Map;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The main class of the explore mode, which gives access to its parts. Before <see cref="InitModel"/>, its data are those of a new player.</summary>
public sealed partial class ExploreSystemControl : Singleton<ExploreSystemControl>
{
    private readonly ExploreDataFacade exploreData = new(ExploreDataManager.Instance);
    private readonly ExploreEventControl events = new();
    private readonly ExploreSmuggleControl smuggleControl = new();
    private readonly ExploreOnGoingEventControl onGoingEventControl;
    private ExploreMapControl map = new();
    private ExploreMainMissionControl mainMissionControl = new();
    private ExploreEventAllocControl eventAllocControl = new();

    public ExploreSystemControl() => onGoingEventControl = new ExploreOnGoingEventControl(exploreData);

    public static ExploreDataFacade DataFacade => Instance.exploreData;

    public static ExploreEventControl EventCtrl => Instance.events;

    public static ExploreMapControl MapCtrl => Instance.map;

    public static ExploreMainMissionControl MainMission => Instance.mainMissionControl;

    public static ExploreSmuggleControl SmuggleCtrl => Instance.smuggleControl;

    public static ExploreEventAllocControl EventAllocCtrl => Instance.eventAllocControl;

    public static ExploreOnGoingEventControl EventOnGoingCtrl => Instance.onGoingEventControl;

    /// <summary>Returns the name of the sprite for a person's group, see <see cref="ExNPC.npcGroup"/>.</summary>
    public static string GetImgNameByRelate(int group) => group switch
    {
        2 => "icon_dixia",
        3 => "icon_minjian",
        _ => "icon_guanfang",
    };

    /// <summary>Leads the player to more fuel, because the tank is empty.</summary>
    public static void OpenFuelWindow()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_ExploreFuelNotEnought, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.FuelObtain);
    }

    /// <summary>Loads the data of the player who has logged in.</summary>
    public void InitModel()
    {
        map = new();
        mainMissionControl = new();
        eventAllocControl = new();
        ExploreDataManager.Instance.Init();
        ExploreDataManager.Instance.InitExEventPools();
    }

    /// <summary>Ends an event: it is counted for the voyage, and saved.</summary>
    public void FinishEvent(ExEvent row)
    {
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.ExploreEventFinish, "Explore", $"{row.id}");
        LeaveEvent(row);
    }

    /// <summary>Ends an event that the player has turned down. It counts for the voyage like a finished one.</summary>
    public void LeaveEvent(ExEvent row)
    {
        EasyFunction.TryCloseView<ExploreEventUI>();
        exploreData.AddChapterExploreTimes(exploreData.ExChapterID);
        exploreData.SetExEventUseTimes(row.id);
        map.RefreshMap();
        exploreData.SaveData();
    }

    /// <summary>Closes an event without counting it.</summary>
    public void CloseEvent()
    {
        EasyFunction.TryCloseView<ExploreEventUI>();
        map.RefreshMap();
        exploreData.SaveData();
    }

    /// <summary>Starts the battle of an event. The event ends with the beginning of the battle, whether the player wins or loses.</summary>
    /// <param name="extraInfo">Additional information for the battle.</param>
    public void EnterEventBattle(ExEvent row, int stage, string[] extraInfo)
    {
        FinishEvent(row);
        HomeControl.I.EnterBattle(stage, [], BattleMode.EventBattle, UIEnum.ExploreUI, extraInfo);
    }

    /// <summary>Called when the player leaves the present point of the map for the next one.</summary>
    public void GoRightMap()
    {
        map.SetCurrentState(PointState.completed);
        exploreData.SaveData();
    }

    public void AddMapRefreshTime() => exploreData.AddData(GlobalConst.ChapterRefreshTime, 1);

    /// <summary>How many new maps the player has had so far, on all voyages.</summary>
    public int GetMapRefreshTime() => exploreData.GetData(GlobalConst.ChapterRefreshTime);

    public void SetMapRefreshTime() => exploreData.RemoveData(GlobalConst.ChapterRefreshTime);

    /// <summary>Creates a new map with other goods and prices, and saves it.</summary>
    public void ReSetMap()
    {
        AddMapRefreshTime();
        map = new();
        mainMissionControl = new();
        eventAllocControl.ClearOnGoingEvent();
        exploreData.ClearTempData();
        exploreData.SaveData();
        CloudSaveManager.Instance.SaveToLocal();
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivityStart,
            ActivityType.ExploreMapRefresh,
            $"{exploreData.ExChapterID}",
            $"{GetMapRefreshTime()}");
    }

    public void ShowExploreChapterPorgressReward()
        => FerroxEntry.GetModule<UIModule>().Show<ExploreCompletenessUI>(exploreData.ExChapterID, exploreData.GetProgress(exploreData.ExChapterID));
}
