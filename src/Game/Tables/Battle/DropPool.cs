namespace Proj_pavik;

/// <summary>One possible result of a draw from a drop pool. The rows of the same pool stand together.</summary>
/// <remarks>Nothing reads designer2 and designer.</remarks>
public sealed class DropPool : ConfigRow
{
    public int poolid;
    public string designer2 = "";

    /// <summary>Another pool. If this row is drawn, the game draws again from that pool, and the player gets what comes out there; 0 for none.</summary>
    public int jumpid;

    public int itemid;
    public int itemnum;
    public string designer = "";
    public int weight;

    /// <summary>The lucky points that the player gets if this row is drawn from a box with equipment. A number below 0 resets the points.</summary>
    public int LuckyPoint;
}
