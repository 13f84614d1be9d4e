namespace Proj_pavik;

/// <summary>One possible outcome of a lottery; the rows of a pool stand together.</summary>
/// <remarks>Nothing reads designer2 and designer.</remarks>
public sealed class DropPool : ConfigRow
{
    public int poolid;
    public string designer2 = "";

    /// <summary>Another pool to draw from in place of this outcome; 0 for none.</summary>
    public int jumpid;

    public int itemid;
    public int itemnum;
    public string designer = "";
    public int weight;

    /// <summary>Luck that this outcome adds to its supply box; below 0 it ends the luck.</summary>
    public int LuckyPoint;
}
