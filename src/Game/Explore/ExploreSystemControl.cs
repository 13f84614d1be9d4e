using ExploreSystem.Map;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The root of exploring: all its parts are reached through here, and its events end here. Before <see cref="InitModel"/> it answers as for a new player.</summary>
public sealed partial class ExploreSystemControl : Singleton<ExploreSystemControl>
{
    private readonly ExploreDataFacade data = new(ExploreDataManager.Instance);
    private readonly ExploreEventControl events = new();
    private readonly ExploreSmuggleControl smuggling = new();
    private readonly ExploreOnGoingEventControl onGoing;
    private ExploreMapControl map = new();
    private ExploreMainMissionControl mainMission = new();
    private ExploreEventAllocControl tasks = new();

    public ExploreSystemControl() => onGoing = new ExploreOnGoingEventControl(data);

    public static ExploreDataFacade DataFacade => Instance.data;

    public static ExploreEventControl EventCtrl => Instance.events;

    public static ExploreMapControl MapCtrl => Instance.map;

    public static ExploreMainMissionControl MainMission => Instance.mainMission;

    public static ExploreSmuggleControl SmuggleCtrl => Instance.smuggling;

    public static ExploreEventAllocControl EventAllocCtrl => Instance.tasks;

    public static ExploreOnGoingEventControl EventOnGoingCtrl => Instance.onGoing;

    /// <summary>The sprite that stands for somebody's side, see <see cref="ExNPC.npcGroup"/>.</summary>
    public static string GetImgNameByRelate(int group) => group switch
    {
        2 => "icon_dixia",
        3 => "icon_minjian",
        _ => "icon_guanfang",
    };

    /// <summary>The tank is empty: leads the player to more.</summary>
    public static void OfferFuel()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_ExploreFuelNotEnought, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.FuelObtain);
    }

    /// <summary>Reads what the player who has logged in has explored.</summary>
    public void InitModel()
    {
        (map, mainMission, tasks) = (new(), new(), new());
        ExploreDataManager.Instance.Init();
        ExploreDataManager.Instance.InitExEventPools();
    }

    /// <summary>The event is over: it counts for the voyage, and is saved.</summary>
    public void FinishEvent(ExEvent row)
    {
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.ExploreEventFinish, "Explore", $"{row.id}");
        LeaveEvent(row);
    }

    /// <summary>As <see cref="FinishEvent"/>, for players who turn away.</summary>
    public void LeaveEvent(ExEvent row)
    {
        EasyFunction.TryCloseView<ExploreEventUI>();
        data.AddChapterExploreTimes(data.ExChapterID);
        data.SetExEventUseTimes(row.id);
        map.RefreshMap();
        data.SaveData();
    }

    /// <summary>Ends what counts for nothing.</summary>
    public void CloseEvent()
    {
        EasyFunction.TryCloseView<ExploreEventUI>();
        map.RefreshMap();
        data.SaveData();
    }

    /// <summary>The event is over with the begin of its battle, won or lost.</summary>
    /// <param name="extraInfo">What the battle has to know.</param>
    public void EnterEventBattle(ExEvent row, int stage, string[] extraInfo)
    {
        FinishEvent(row);
        HomeControl.I.EnterBattle(stage, [], BattleMode.EventBattle, UIEnum.ExploreUI, extraInfo);
    }

    /// <summary>The player leaves the present point of a map for the next.</summary>
    public void GoRightMap()
    {
        map.SetCurrentState(PointState.completed);
        data.SaveData();
    }

    public void AddMapRefreshTime() => data.AddData(GlobalConst.ChapterRefreshTime, 1);

    /// <summary>How often there was a new map, over all voyages.</summary>
    public int GetMapRefreshTime() => data.GetData(GlobalConst.ChapterRefreshTime);

    public void SetMapRefreshTime() => data.RemoveData(GlobalConst.ChapterRefreshTime);

    /// <summary>A new map, with other goods and prices; it is saved at once.</summary>
    public void ReSetMap()
    {
        AddMapRefreshTime();
        (map, mainMission) = (new(), new());
        tasks.ClearOnGoingEvent();
        data.ClearTempData();
        data.SaveData();
        CloudSaveManager.Instance.SaveToLocal();
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.ExploreMapRefresh, $"{data.ExChapterID}", $"{GetMapRefreshTime()}");
    }

    public void ShowExploreChapterPorgressReward()
        => FerroxEntry.GetModule<UIModule>().Show<ExploreCompletenessUI>(data.ExChapterID, data.GetProgress(data.ExChapterID));
}
