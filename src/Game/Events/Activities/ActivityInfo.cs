using System.Globalization;

namespace Proj_pavik;

/// <summary>An event that is running now, with its own missions, offers or rewards.</summary>
public abstract class ActivityInfo
{
    private const int MaxOffsetDays = 36_500;

    public int Id { get; private set; }

    public ActivityMasterConfig Config { get; private set; } = new();

    public ActType ActivityType { get; private set; }

    /// <summary>The time when the event ends, in the player's local time. From then on, the player can't earn anything more in it.</summary>
    public long ActivityEndTime { get; private set; }

    /// <summary>The time when the event closes, in the player's local time. Until then, the player can take and spend what was earned.</summary>
    public long ActivityCloseTime { get; private set; }

    /// <summary>Whether the event has anything for the player to do. If not, the event doesn't begin.</summary>
    public virtual bool HasGoals => true;

    /// <summary>Initialises the record of an event that begins now.</summary>
    public void InitActivity(int activityId)
    {
        if (TryLoadConfig(activityId))
            ParseActTime(Config.ActTime);
    }

    /// <summary>Initialises the record of an event that began earlier.</summary>
    public void InitActivity(int activityId, long endTime, long closeTime)
    {
        if (TryLoadConfig(activityId))
        {
            ActivityEndTime = endTime;
            ActivityCloseTime = closeTime;
        }
    }

    /// <summary>Reads the contents of the event, such as its missions and packs, from the text in its row.</summary>
    /// <exception cref="FormatException">The text is incomplete.</exception>
    public abstract void ParseActParam(string? text);

    /// <summary>Hands the event's window to <see cref="PopUpManager"/>, if it opens by itself at home.</summary>
    public abstract void CheckJumpUp();

    public abstract bool CheckHasReward();

    public abstract void JumpToUI();

    /// <summary>Resets the player's progress in the event.</summary>
    public abstract void ResetActive();

    /// <summary>The number of rewards that can be taken.</summary>
    public abstract int CountClaimableRewards();

    /// <summary>Marks the rewards that the player has earned but not claimed as taken, and returns them, because the event closes.</summary>
    /// <returns>Pairs of item id and count, for the caller to give.</returns>
    public virtual int[] ClaimRemainingRewards() => [];

    /// <summary>Calculates when the event ends and closes, counted from today.</summary>
    public virtual void ParseActTime(Determine? time)
    {
        if (time is null)
            return;
        var today = DateTools.GetNowDate();
        var firstOfMonth = today.AddDays(1 - today.Day);
        (ActivityEndTime, ActivityCloseTime) = time.Key switch
        {
            DetermineKey.Act_TimeCheck1 => (GetTimestampAfter(today, 0), GetTimestampAfter(today, 1)),
            DetermineKey.Act_TimeCheck2 => (ParseTimestamp(1), ParseTimestamp(2)),
            DetermineKey.Act_TimeCheck3 => (GetTimestampAfter(today, 1, -DaysSinceSunday()), GetTimestampAfter(today, 2, -DaysSinceSunday())),
            DetermineKey.Act_TimeCheck4 => (GetTimestampAfter(firstOfMonth, 1, ParseDays(0) - 1), GetTimestampAfter(firstOfMonth, 2, ParseDays(0) - 1)),
            _ => (0, 0),
        };

        string GetTimeValue(int place)
            => place < time.values.Length ? time.values[place] : throw new FormatException($"value {place + 1} of its time is missing");
        int ParseDays(int place) => Math.Clamp(int.Parse(GetTimeValue(place), CultureInfo.InvariantCulture), -MaxOffsetDays, MaxOffsetDays);
        int DaysSinceSunday() => DetermineInterpreter.GetWeekdayNumber(today, before: ParseDays(1));
        long GetTimestampAfter(DateTime date, int place, int days = 0) => date.AddDays(ParseDays(place) + days).ToTimestampLong_Local();
        long ParseTimestamp(int place) => DateTime.Parse(GetTimeValue(place), CultureInfo.InvariantCulture).ToTimestampLong_Local();
    }

    /// <summary>Reads ids from a text such as "101-102-103".</summary>
    protected static List<int> ParseIds(string text) => [.. text.Split('-').Select(static id => int.Parse(id, CultureInfo.InvariantCulture))];

    /// <summary>Splits a text into its fields, which are separated by ";". If the text is empty, logs that and returns no fields.</summary>
    protected string[] SplitFields(string? text, int count)
    {
        if (string.IsNullOrEmpty(text))
        {
            Log.Error($"Id为{Id}的配置不存在");
            return [];
        }

        var fields = text.Split(';');
        return fields.Length >= count ? fields : throw new FormatException($"'{text}' has {fields.Length} of {count} fields");
    }

    private bool TryLoadConfig(int activityId)
    {
        if (ActivityMasterConfigDictionary.GetParam(activityId) is not { } row)
        {
            Log.Error($"传入了错误的活动Id, Id = {activityId}");
            return false;
        }

        Id = activityId;
        Config = row;
        ActivityType = row.ActType;
        ParseActParam(row.ActParam);
        return true;
    }
}
