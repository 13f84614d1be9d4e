using System.Globalization;

namespace Proj_pavik;

/// <summary>Reads further information from the row of an event.</summary>
public static class ExeventExtra
{
    private const int FirstOrdinaryEventId = 10;

    /// <summary>Whether this is the present event of the voyage's main story.</summary>
    public static bool IsMain(ExEvent row) => row.id == ExploreSystemControl.MainMission.GetMainMissionEventID();

    /// <summary>Returns the title of the event, as the key of a localised text.</summary>
    public static string GetEventTitleName(ExEvent row) => row switch
    {
        { id: 1 } => "ExRefreshPoint",
        { id: 2 or 3 } => "ExTeleportPoint",
        { id: < FirstOrdinaryEventId } => "ExEvent",
        { uiType: 11 } => "ExStoryLine",
        { uiType: 31 } => "ExShop",
        { uiType: 51 } => "ExBattle",
        _ => "ExEvent",
    };

    /// <summary>Returns the number at that index of <see cref="ExEvent.extrainfo"/>. If there is none, logs that and returns 0.</summary>
    public static int GetInt(ExEvent row, int place)
    {
        if (int.TryParse(row.extrainfo.ElementAtOrDefault(place), CultureInfo.InvariantCulture, out var number))
            return number;
        Log.Error($"The event {row.id} has no number at place {place} of its {nameof(ExEvent.extrainfo)}, so the game uses 0.");
        return 0;
    }

    /// <summary>Draws one item from each drop pool that <see cref="ExEvent.extrainfo"/> names, beginning at that place.</summary>
    public static UserItemData[] PickRandomItems(ExEvent row, int first)
    {
        var places = Enumerable.Range(first, Math.Max(0, row.extrainfo.Length - first));
        int[] pools = [.. places.Select(place => GetInt(row, place))];
        return [.. UserItemControl.I.DropPoolManager.GetMultPoolItem(pools).Where(static item => item.ID > 0)];
    }
}
