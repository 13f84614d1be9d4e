namespace Proj_pavik;

/// <content>The events of the present voyage, and which comes next.</content>
public sealed partial class ExploreDataManager
{
    private ExEvent[] story = [];

    /// <summary>All that can come by chance on the present voyage.</summary>
    public List<ExEvent> ExEventPools { get; } = new(256);

    public void InitExEventPools()
    {
        // Nobody is left on a voyage that the game does not know.
        if (!ExChapterDictionary.Contain(m_ExChapterID))
            m_ExChapterID = FirstChapter;
        ExEventPools.Clear();
        ExEventPools.AddRange(ExEventDictionary.GetParamList().Where(row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, m_ExChapterID)));
        story = [.. (ExChapterDictionary.GetParam(m_ExChapterID)?.eventList ?? []).Select(FindOfStory).OfType<ExEvent>()];
    }

    /// <summary>The next one of the voyage's own list that has not been; when all have been, one by chance.</summary>
    /// <returns>None when nothing can come.</returns>
    public ExEvent? RandomExEvent()
        => Array.Find(story, static row => ExploreSystemControl.DataFacade.GetExEventUseTimes(row.id) == 0) ?? WeightedEvents.Draw(ExEventPools);

    /// <summary>-1 behind the last event that can come by chance.</summary>
    public int GetEventID(int index) => ExEventPools.ElementAtOrDefault(index)?.id ?? -1;

    private ExEvent? FindOfStory(int id)
    {
        if (ExEventDictionary.Contain(id))
            return ExEventDictionary.GetParam(id);
        Log.Error($"The voyage {m_ExChapterID} lists the event {id}, which has no row and is passed over.");
        return null;
    }
}
