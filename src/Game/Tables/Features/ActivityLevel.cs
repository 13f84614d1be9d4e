namespace Proj_pavik;

/// <summary>A box that a day's activity fills. Of several for one place, the last whose mission was passed counts.</summary>
public sealed class ActivityLevel : ConfigRow
{
    /// <summary>Its place, from 0 to 3.</summary>
    public int boxKey;

    /// <summary>The points of the day that open it.</summary>
    public int activity;

    public string boxImg = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] boxReward = [];

    /// <summary>The mission that must have been passed; 0 for none.</summary>
    public int LimitLevel;
}
