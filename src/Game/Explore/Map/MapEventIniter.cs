using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>Chooses different events for a new map: one item, shop, smuggler and battle, as far as there are any, and talks for all other points.</summary>
public sealed class MapEventIniter
{
    private static readonly ExEventGroup[] OncePerMapGroups = [ExEventGroup.Item, ExEventGroup.Shop, ExEventGroup.Smuggle, ExEventGroup.Battle];

    private readonly List<ExEvent> events;
    private readonly List<MapPoint> free;
    private readonly Dictionary<ExEventGroup, int> assignedCounts = [];

    /// <param name="points">The free points. If there are too few events, the remaining points keep their event.</param>
    public MapEventIniter(List<MapPoint> points)
    {
        var chapter = ExploreSystemControl.DataFacade.ExChapterID;
        events = ExEventDictionary.GetParamList()
            .FindAll(row => row is { Weight: > 0, RepeatType: not 1 } && ExploreEventControl.CheckChapterLimit(row, chapter));
        free = Utils_Random.ShuffleList(points);
        Note();
        foreach (var group in OncePerMapGroups)
            AssignEvents(group, 1);
        AssignEvents(ExEventGroup.Talk, free.Count);
        Note();
    }

    private void AssignEvents(ExEventGroup group, int most)
    {
        var candidates = events.FindAll(row => row.groupID == group);
        var count = 0;
        while (count < most && free.Count > 0 && WeightedEventPicker.Draw(candidates) is { } row)
        {
            free[^1].eventID = row.id;
            free.RemoveAt(free.Count - 1);
            candidates.Remove(row);
            count++;
        }

        assignedCounts[group] = count;
    }

    private void Note() => Utils_Log.ExploreLog(
        $"剩余点数{free.Count}--对话{Count(ExEventGroup.Talk)}--物品{Count(ExEventGroup.Item)}"
        + $"--商店{Count(ExEventGroup.Shop)}--走私{Count(ExEventGroup.Smuggle)}--战斗{Count(ExEventGroup.Battle)}");

    private int Count(ExEventGroup group) => assignedCounts.GetValueOrDefault(group);
}
