namespace Proj_pavik;

/// <summary>What belongs to a day, for the features that count by it.</summary>
public sealed class DailyDataControl : RichControlBase<DailyDataControl>
{
    private static DailyDataManager Store => DailyDataManager.Instance;

    public int GetData(string key) => Store.GetData(key);

    public void SetData(string key, int value) => Store.SetData(key, value);

    public void AddData(string key, int amount) => SetData(key, GetData(key) + amount);

    public bool ConsumeData(string key) => Store.ConsumeData(key);

    public long GetTimeSpan(string key) => Store.GetTimeSpan(key);

    public void SetTimeSpan(string key, long time) => Store.SetTimeSpan(key, time);

    public int GetDailyQuestCount(string key) => Store.GetDailyQuestCount(key);
}
