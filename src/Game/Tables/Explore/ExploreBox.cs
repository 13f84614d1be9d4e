namespace Proj_pavik;

/// <summary>A treasure box, which opens after a while.</summary>
public sealed class ExploreBox : ConfigRow
{
    /// <summary>Its grade, 1 to 3.</summary>
    public int type;

    /// <summary>The item whose picture it bears.</summary>
    public int boxKey;

    /// <summary>Seconds until it opens.</summary>
    public int activity;

    /// <summary>The drop pools, of which each brings one item.</summary>
    public int[] poolids = [];
}
