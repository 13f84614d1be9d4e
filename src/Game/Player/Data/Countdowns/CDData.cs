namespace Proj_pavik;

/// <summary>Something that is due at a time of the game's clock, and the event that tells it.</summary>
public sealed class CDData
{
    public string CDKey = "";
    public long EndTime;
    public string MsgKey = "";
    public string[]? MsgValues;
    public CountdownType CDType;

    /// <summary>Seconds between two ends of one that begins again.</summary>
    public int CircleInterval;

    /// <summary>Seconds that it had to last when it began; 0 if nobody knows.</summary>
    public long Length;

    public CDData() { }

    public CDData(string key, long endTime, string msgKey, string[]? msgValues)
        => (CDKey, EndTime, MsgKey, MsgValues) = (key, endTime, msgKey, msgValues);

    public CDData(string key, long endTime, string msgKey, string[]? msgValues, int interval) : this(key, endTime, msgKey, msgValues)
        => (CDType, CircleInterval) = (CountdownType.CycleCD, interval);
}
