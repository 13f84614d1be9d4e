using System.Globalization;

namespace Proj_pavik;

/// <summary>What is read from an event's row.</summary>
public static class ExeventExtra
{
    private const int FirstOrdinary = 10;

    /// <summary>Whether the voyage's main story has come to it.</summary>
    public static bool IsMain(ExEvent row) => row.id == ExploreSystemControl.MainMission.GetMainMissionEventID();

    /// <summary>A text's key.</summary>
    public static string GetEventTitleName(ExEvent row) => row switch
    {
        { id: 1 } => "ExRefreshPoint",
        { id: 2 or 3 } => "ExTeleportPoint",
        { id: < FirstOrdinary } => "ExEvent",
        { uiType: 11 } => "ExStoryLine",
        { uiType: 31 } => "ExShop",
        { uiType: 51 } => "ExBattle",
        _ => "ExEvent",
    };

    /// <summary>The number at that place of <see cref="ExEvent.extrainfo"/>; 0, and a line in the log, if there is none.</summary>
    public static int GetInt(ExEvent row, int place)
    {
        if (int.TryParse(row.extrainfo.ElementAtOrDefault(place), CultureInfo.InvariantCulture, out var number))
            return number;
        Log.Error($"The event {row.id} has no number at place {place} of its {nameof(ExEvent.extrainfo)}, which counts as 0.");
        return 0;
    }

    /// <summary>One item of each drop pool that the event names from that place on.</summary>
    public static UserItemData[] DrawItems(ExEvent row, int first)
        => [.. UserItemControl.I.DropPoolManager.GetMultPoolItem([.. Enumerable.Range(first, Math.Max(0, row.extrainfo.Length - first)).Select(place => GetInt(row, place))]).Where(static item => item.ID > 0)];
}
