using ExploreSystem.Map;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Opens the events of the explore mode, and carries out the effects of the player's answers.</summary>
public sealed class ExploreEventControl
{
    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    public static bool CheckChapterLimit(ExEvent row, int chapter) => row.Limit_Chapters.Length == 0 || row.Limit_Chapters.Contains(chapter);

    /// <param name="progress">The player's progress on the voyage, in percent.</param>
    public static bool CheckProgressLimit(ExEvent row, int progress)
        => row.Limit_Progress is not [var least, var most, ..] || (least <= progress && progress <= most);

    /// <summary>Whether the event can happen on the present voyage, with the player's progress there.</summary>
    public static bool EventCanUseNow(ExEvent row)
        => CheckChapterLimit(row, ExploreDataFacade.ExChapterID) && CheckProgressLimit(row, ExploreDataFacade.GetProgress(ExploreDataFacade.ExChapterID));

    /// <summary>Shows an event in its window. If there is no event with this id, logs that and does nothing.</summary>
    public void OpenEvent(int id)
    {
        if (ExEventDictionary.GetParam(id) is not { } row)
            return;
        Utils_Log.ExploreLog($"开启事件：{id}");
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.ExploreEventOpen, "Explore", $"{id}");
        var windows = FerroxEntry.GetModule<UIModule>();
        if (windows.GetUI<ExploreEventUI>() is { } open)
            open.ShowEvent(row);
        else
            windows.Show<ExploreEventUI>(row);
    }

    /// <summary>Opens the event at a point of the map; does nothing if the point is completed.</summary>
    public void OpenEvent(MapPoint point, PointState state)
    {
        if (state != PointState.completed)
            OpenEvent(point.eventID);
    }

    /// <summary>Carries out the effects of an answer. Without an answer, nothing happens.</summary>
    public void InterpreterOption(EventOption? option, ExEvent row)
    {
        if (option is not null)
            ExploreEventInterpreter.Interpreter(option.action, row);
    }

    /// <summary>For tests of the game: each call opens the next event of the present voyage.</summary>
    public void TestEvent()
    {
        if (ExploreDataFacade.GetEventID() is >= 0 and var id)
            OpenEvent(id);
    }
}
