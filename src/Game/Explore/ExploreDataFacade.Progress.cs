namespace Proj_pavik;

/// <content>How much of each voyage the player has explored, and how often each event has happened there.</content>
public sealed partial class ExploreDataFacade
{
    private const int EventIdsPerGroup = 100;

    /// <summary>How many events of the voyage are over.</summary>
    public int GetChapterExploreTimes(int chapter) => GetData(GetExploreCountKey(chapter));

    public void AddChapterExploreTimes(int chapter)
    {
        AddData(GetExploreCountKey(chapter), 1);
        ChangeProgress();
        Utils_Log.ExploreLog($"ChapterExploreTimes:{GetChapterExploreTimes(chapter)}");
    }

    /// <summary>How much of the voyage the player has explored, in percent.</summary>
    public int GetProgress(int chapter)
        => ExChapterDictionary.GetParam(chapter) is { Times: > 0 and var goal } ? (int)Math.Clamp(GetChapterExploreTimes(chapter) * 100L / goal, 0, 100) : 0;

    /// <summary>Updates the red dot, because the progress may have reached a reward.</summary>
    public void ChangeProgress() => RedDotCtr.I.NotifyAll(RedDotType.ExploreCompleteness);

    /// <param name="step">Which quarter of the voyage, from 1 on.</param>
    /// <returns>Whether its reward is taken.</returns>
    public bool GetProgressReward(int chapter, int step) => GetData(GetProgressRewardKey(chapter, step)) == 1;

    /// <summary>Marks rewards as taken, and saves.</summary>
    public void SetProgressReward(int chapter, IReadOnlyList<int> steps)
    {
        foreach (var step in steps)
            SetData(GetProgressRewardKey(chapter, step), 1);
        ChangeProgress();
        SaveData();
    }

    /// <summary>How often the event has happened on this voyage; 0 for events that aren't counted.</summary>
    public int GetExEventUseTimes(int id) => IsEventUseCounted(id) ? GetData(GetEventUseCountKey(id)) : 0;

    /// <summary>Counts that an event has happened. The events of a chain are counted together, under the id of the first one, a multiple of 100.</summary>
    public void SetExEventUseTimes(int id)
    {
        if (IsEventUseCounted(id))
            AddData(GetEventUseCountKey(id / EventIdsPerGroup * EventIdsPerGroup), 1);
    }

    private static bool IsEventUseCounted(int id) => ExEventDictionary.GetParam(id) is { RepeatType: not 0 };

    private static string GetExploreCountKey(int chapter) => $"SYS_ExploreTimes_{chapter}";

    private static string GetProgressRewardKey(int chapter, int step) => $"SYS_PR_{chapter}_{step}";

    private string GetEventUseCountKey(int id) => $"SYS_EventTimes_{ExChapterID}_{id}";
}
