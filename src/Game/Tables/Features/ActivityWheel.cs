namespace Proj_pavik;

/// <summary>A prize of the activity wheel; the id is its place there, from 1 on.</summary>
/// <remarks>Nothing reads RIndex.</remarks>
public sealed class ActivityWheel : ConfigRow
{
    /// <summary>The item.</summary>
    public int RId;

    /// <summary>How many of it.</summary>
    public int RNum;

    /// <summary>Its chance is this share of all weights.</summary>
    public int RWeight;

    public int RIndex;
}
