namespace Proj_pavik;

/// <summary>A daily value, and the time at which it is reset.</summary>
/// <remarks>Nothing reads Desc.</remarks>
public sealed class TimerReset : ConfigRow
{
    /// <summary>When the value is reset: 0 for a certain time of the day, 1 for the end of a countdown.</summary>
    public int Type;

    public string Desc = "";

    /// <summary>The time of the day at which the value is reset, if <see cref="Type"/> is 0.</summary>
    public TimerBase TimerCount = new(0, 0, 0, 0);

    /// <summary>The name of the countdown at whose end the value is reset. If <see cref="Type"/> is 0, it can be left out.</summary>
    public string CompareKey = "";

    /// <summary>The name of the value that is reset.</summary>
    public string TimerKey = "";

    /// <summary>
    /// The number to which the value is reset; below 0, the row only sends its event.
    /// With -1, rows for a time of the day don't send the event, either.
    /// </summary>
    public int TimerKeyNum;

    /// <summary>The event that is sent after the reset; empty for none.</summary>
    public string TimerMsgKey = "";

    public RedDotType RedDotKey;

    /// <summary>Whether the game uses this row. False means that the feature resets the value itself, and that the row is only there to document it.</summary>
    public bool isActive;

    /// <summary>The name of the countdown at whose end the value is reset.</summary>
    public string CountdownKey => Type == 0 && CompareKey.Length == 0 ? StrConst.TimerResetPrefix + id : CompareKey;
}
