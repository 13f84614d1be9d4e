namespace VexaSDK;

/// <summary>When a button for rewarded videos is shown.</summary>
public enum BtnShowType
{
    /// <summary>Only shown if a window asks for it, and a video is ready.</summary>
    Condition = 0,

    /// <summary>Always shown, but only usable while a video is ready.</summary>
    SingleShow = 1,

    /// <summary>Always shown like <see cref="SingleShow"/>, and reported to the statistics as a new offer after each video.</summary>
    MultipleShow = 2,
}
