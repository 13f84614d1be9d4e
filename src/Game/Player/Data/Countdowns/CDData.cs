namespace Proj_pavik;

/// <summary>A countdown: a name, the time at which it ends, and the event that is sent then.</summary>
public sealed class CDData
{
    public string CDKey = "";
    public long EndTime;
    public string MsgKey = "";
    public string[]? MsgValues;
    public CountdownType CDType;

    /// <summary>The seconds from one end of the countdown to the next, if the countdown starts again each time.</summary>
    public int CircleInterval;

    /// <summary>The length of the countdown when it was started, in seconds; 0 if that is unknown.</summary>
    public long Length;

    public CDData() { }

    public CDData(string key, long endTime, string msgKey, string[]? msgValues)
    {
        CDKey = key;
        EndTime = endTime;
        MsgKey = msgKey;
        MsgValues = msgValues;
    }

    public CDData(string key, long endTime, string msgKey, string[]? msgValues, int interval) : this(key, endTime, msgKey, msgValues)
    {
        CDType = CountdownType.CycleCD;
        CircleInterval = interval;
    }
}
