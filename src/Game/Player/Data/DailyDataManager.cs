namespace Proj_pavik;

/// <summary>What belongs to a day, by name, and named times.</summary>
public sealed class DailyDataManager : Singleton<DailyDataManager>
{
    public void OnInit(DailyData_Save? saved, bool isNewSave) { }

    public DailyData_Save OnSave() => new();

    public int GetData(string key) => 0;

    /// <summary>What is left of the day's allowance.</summary>
    public int GetData(string key, int allowance) => 0;

    public void SetData(string key, int value) { }

    /// <summary>Takes one; false when there is none.</summary>
    public bool ConsumeData(string key) => false;

    public bool ConsumeData(string key, int allowance) => false;

    public long GetTimeSpan(string key) => 0;

    public void SetTimeSpan(string key, long time) { }

    /// <summary>How far the play counter has come today.</summary>
    public int GetDailyQuestCount(string key) => 0;

    public void ResetDailyTasks() { }

    public void SetActivityTasks() { }

    public void ResetCosDailyMission() { }
}
