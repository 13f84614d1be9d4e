namespace Proj_pavik;

/// <summary>A value of the day that is set back at a time.</summary>
/// <remarks>Nothing reads Desc.</remarks>
public sealed class TimerReset : ConfigRow
{
    /// <summary>0 at a time of the day, 1 at the end of a countdown.</summary>
    public int Type;

    public string Desc = "";

    /// <summary>When, for a time of the day.</summary>
    public TimerBase TimerCount = new(0, 0, 0, 0);

    /// <summary>The name of the countdown, which for a time of the day may be left out.</summary>
    public string CompareKey = "";

    /// <summary>The value that is set.</summary>
    public string TimerKey = "";

    /// <summary>Below 0 nothing is set; -1 at a time of the day also tells nobody.</summary>
    public int TimerKeyNum;

    /// <summary>The event that tells it; empty for none.</summary>
    public string TimerMsgKey = "";

    public RedDotType RedDotKey;

    /// <summary>Without it the row only tells that a feature looks after the value.</summary>
    public bool isActive;

    /// <summary>The countdown at whose end it happens.</summary>
    public string Countdown => Type == 0 && CompareKey.Length == 0 ? StrConst.TimerResetPrefix + id : CompareKey;
}
