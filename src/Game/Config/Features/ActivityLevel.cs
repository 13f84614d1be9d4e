namespace Proj_pavik;

/// <summary>A box that a day's activity fills.</summary>
public sealed class ActivityLevel : ConfigRow
{
    /// <summary>Its place, from 0 to 3.</summary>
    public int boxKey;

    /// <summary>The points of the day that open it.</summary>
    public int activity;

    public string boxImg = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] boxReward = [];

    /// <summary>The mission from which on it is this one.</summary>
    public int LimitLevel;
}
