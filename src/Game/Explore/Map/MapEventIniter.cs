using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>Chooses different events for a new map: one item, shop, smuggler and battle, as far as there are any, and talks for all other points.</summary>
public sealed class MapEventIniter
{
    private static readonly ExEventGroup[] OncePerMapGroups = [ExEventGroup.Item, ExEventGroup.Shop, ExEventGroup.Smuggle, ExEventGroup.Battle];

    private readonly List<ExEvent> events;
    private readonly List<MapPoint> freePoints;
    private readonly Dictionary<ExEventGroup, int> assignedCounts = [];

    /// <param name="points">The free points. If there are too few events, the remaining points keep their event.</param>
    public MapEventIniter(List<MapPoint> points)
    {
        var chapter = ExploreSystemControl.DataFacade.ExChapterID;
        events = ExEventDictionary.GetParamList()
            .FindAll(row => row is { Weight: > 0, RepeatType: not 1 } && ExploreEventControl.CheckChapterLimit(row, chapter));
        freePoints = Utils_Random.ShuffleList(points);
        LogEventCounts();
        foreach (var group in OncePerMapGroups)
            AssignEvents(group, 1);
        AssignEvents(ExEventGroup.Talk, freePoints.Count);
        LogEventCounts();
    }

    private void AssignEvents(ExEventGroup group, int most)
    {
        var candidates = events.FindAll(row => row.groupID == group);
        var count = 0;
        while (count < most && freePoints.Count > 0 && WeightedEventPicker.PickRandomEvent(candidates) is { } row)
        {
            freePoints[^1].eventID = row.id;
            freePoints.RemoveAt(freePoints.Count - 1);
            candidates.Remove(row);
            count++;
        }

        assignedCounts[group] = count;
    }

    private void LogEventCounts() => Utils_Log.ExploreLog(
        $"剩余点数{freePoints.Count}--对话{GetAssignedCount(ExEventGroup.Talk)}--物品{GetAssignedCount(ExEventGroup.Item)}"
        + $"--商店{GetAssignedCount(ExEventGroup.Shop)}--走私{GetAssignedCount(ExEventGroup.Smuggle)}--战斗{GetAssignedCount(ExEventGroup.Battle)}");

    private int GetAssignedCount(ExEventGroup group) => assignedCounts.GetValueOrDefault(group);
}
