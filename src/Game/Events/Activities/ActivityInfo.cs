using System.Globalization;

namespace Proj_pavik;

/// <summary>An event that is being held.</summary>
public abstract class ActivityInfo
{
    private const int MostDays = 36_500;

    public int Id { get; private set; }

    public ActivityMasterConfig Config { get; private set; } = new();

    public ActType ActivityType { get; private set; }

    /// <summary>From here on nothing more can be earned; by the clock on the wall, as all times here.</summary>
    public long ActivityEndTime { get; private set; }

    /// <summary>Until then the player can take and spend what he has earned.</summary>
    public long ActivityCloseTime { get; private set; }

    /// <summary>Off, there would be nothing to do, and the event doesn't begin.</summary>
    public virtual bool HasGoals => true;

    /// <summary>The record of an event that begins now.</summary>
    public void InitActivity(int activityId)
    {
        if (ReadRow(activityId))
            ParseActTime(Config.ActTime);
    }

    /// <summary>The record of one that began earlier.</summary>
    public void InitActivity(int activityId, long endTime, long closeTime)
    {
        if (ReadRow(activityId))
            (ActivityEndTime, ActivityCloseTime) = (endTime, closeTime);
    }

    /// <summary>Reads what the event is made of.</summary>
    /// <exception cref="FormatException">The text has not all that it should.</exception>
    public abstract void ParseActParam(string? text);

    /// <summary>Lines its window up to come to meet the player, if it does so.</summary>
    public abstract void CheckJumpUp();

    public abstract bool CheckHasReward();

    public abstract void JumpToUI();

    /// <summary>Its progress begins anew.</summary>
    public abstract void ResetActive();

    /// <summary>How much waits to be taken.</summary>
    public abstract int CountRedDot();

    /// <summary>Takes what was earned and will never be there again, because the event closes.</summary>
    /// <returns>Items and counts by turns, for the caller to give.</returns>
    public virtual int[] TakeRest() => [];

    /// <summary>Counts from today on when the event ends and closes.</summary>
    public virtual void ParseActTime(Determine? time)
    {
        if (time is null)
            return;
        var today = DateTools.GetNowDate();
        var firstOfMonth = today.AddDays(1 - today.Day);
        (ActivityEndTime, ActivityCloseTime) = time.Key switch
        {
            DetermineKey.Act_TimeCheck1 => (After(today, 0), After(today, 1)),
            DetermineKey.Act_TimeCheck2 => (Date(1), Date(2)),
            DetermineKey.Act_TimeCheck3 => (After(today, 1, -DetermineInterpreter.DayOfWeek(today, Days(1))), After(today, 2, -DetermineInterpreter.DayOfWeek(today, Days(1)))),
            DetermineKey.Act_TimeCheck4 => (After(firstOfMonth, 1, Days(0) - 1), After(firstOfMonth, 2, Days(0) - 1)),
            _ => (0, 0),
        };

        string Value(int place) => place < time.values.Length ? time.values[place] : throw new FormatException($"its time lacks value {place + 1}");
        int Days(int place) => Math.Clamp(int.Parse(Value(place), CultureInfo.InvariantCulture), -MostDays, MostDays);
        long After(DateTime date, int place, int days = 0) => date.AddDays(Days(place) + days).ToTimestampLong_Local();
        long Date(int place) => DateTime.Parse(Value(place), CultureInfo.InvariantCulture).ToTimestampLong_Local();
    }

    /// <summary>"101-102-103".</summary>
    protected static List<int> ReadIds(string text) => [.. text.Split('-').Select(static id => int.Parse(id, CultureInfo.InvariantCulture))];

    /// <summary>The fields between ";"; none, with a line in the log, for no text.</summary>
    protected string[] ReadFields(string? text, int count)
    {
        if (string.IsNullOrEmpty(text))
        {
            Log.Error($"Id为{Id}的配置不存在");
            return [];
        }

        var fields = text.Split(';');
        return fields.Length >= count ? fields : throw new FormatException($"'{text}' has {fields.Length} of {count} fields");
    }

    private bool ReadRow(int activityId)
    {
        if (ActivityMasterConfigDictionary.GetParam(activityId) is not { } row)
        {
            Log.Error($"传入了错误的活动Id, Id = {activityId}");
            return false;
        }

        (Id, Config, ActivityType) = (activityId, row, row.ActType);
        ParseActParam(row.ActParam);
        return true;
    }
}
