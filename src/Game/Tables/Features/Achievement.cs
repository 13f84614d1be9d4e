namespace Proj_pavik;

/// <summary>One level of an achievement. The id is the number of the achievement (MainID) times 1000, plus the level.</summary>
/// <remarks>Nothing reads des.</remarks>
public sealed class Achievement : ConfigRow
{
    /// <summary>The number of the achievement to which this level belongs.</summary>
    public int MainID;

    /// <summary>The number of this level, from 1 on.</summary>
    public int level;

    /// <summary>The row of the next level; -1 for the last one.</summary>
    public int nextLvId;

    /// <summary>The title: the text with the key "A_" and this number, into which the game inserts <see cref="progress"/>.</summary>
    public int name;

    public string des = "";

    /// <summary>The number that the counter must reach.</summary>
    public int progress;

    public string icon = "";

    /// <summary>The name of the counter that measures the progress.</summary>
    public string key = "";

    /// <summary>Pairs of item id and count.</summary>
    public int[] reward = [];

    public int JumpId;
}
