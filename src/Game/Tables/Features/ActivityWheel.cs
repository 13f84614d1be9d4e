namespace Proj_pavik;

/// <summary>A prize on the wheel for daily tasks. The id is the place of the prize on the wheel, from 1 on.</summary>
/// <remarks>Nothing reads RIndex.</remarks>
public sealed class ActivityWheel : ConfigRow
{
    /// <summary>The id of the item.</summary>
    public int RId;

    /// <summary>The count of the item.</summary>
    public int RNum;

    /// <summary>The weight with which the prize is drawn.</summary>
    public int RWeight;

    public int RIndex;
}
