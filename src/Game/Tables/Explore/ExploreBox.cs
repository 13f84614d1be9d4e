namespace Proj_pavik;

/// <summary>A treasure box of the explore mode, which can be opened after some time.</summary>
public sealed class ExploreBox : ConfigRow
{
    /// <summary>The grade of the box, from 1 to 3.</summary>
    public int type;

    /// <summary>The item whose picture is shown for the box.</summary>
    public int boxKey;

    /// <summary>The seconds until the box can be opened.</summary>
    public int activity;

    /// <summary>The drop pools for the contents; one item is drawn from each.</summary>
    public int[] poolids = [];
}
