namespace Proj_pavik;

/// <content>The events that can happen on the present voyage, and the choice of the next one.</content>
public sealed partial class ExploreDataManager
{
    private ExEvent[] storyEvents = [];

    /// <summary>All events that can be drawn at random on the present voyage.</summary>
    public List<ExEvent> ExEventPools { get; } = new(256);

    public void InitExEventPools()
    {
        // If the saved voyage is in no table, the player starts again with the first one.
        if (!ExChapterDictionary.Contain(m_ExChapterID))
            m_ExChapterID = FirstChapterId;
        ExEventPools.Clear();
        ExEventPools.AddRange(ExEventDictionary.GetParamList().Where(row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, m_ExChapterID)));
        storyEvents = [.. (ExChapterDictionary.GetParam(m_ExChapterID)?.eventList ?? []).Select(FindStoryEvent).OfType<ExEvent>()];
    }

    /// <summary>The next event from the voyage's fixed list that hasn't happened yet; after the last one, a random event.</summary>
    /// <returns>Null if no event can happen.</returns>
    public ExEvent? RandomExEvent()
        => Array.Find(storyEvents, static row => ExploreSystemControl.DataFacade.GetExEventUseTimes(row.id) == 0)
            ?? WeightedEventPicker.PickRandomEvent(ExEventPools);

    /// <summary>Returns the id of one of the random events by its index; -1 after the last one.</summary>
    public int GetEventID(int index) => ExEventPools.ElementAtOrDefault(index)?.id ?? -1;

    private ExEvent? FindStoryEvent(int id)
    {
        if (ExEventDictionary.Contain(id))
            return ExEventDictionary.GetParam(id);
        Log.Error($"The voyage {m_ExChapterID} skips the event {id}, because the table {nameof(ExEvent)} has no row for it.");
        return null;
    }
}
