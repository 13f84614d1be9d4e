namespace Proj_pavik;

/// <summary>One level of a line of achievements; the id is the line times 1000 plus the level.</summary>
/// <remarks>Nothing reads des.</remarks>
public sealed class Achievement : ConfigRow
{
    /// <summary>The line.</summary>
    public int MainID;

    /// <summary>Counts from 1 on.</summary>
    public int level;

    /// <summary>The row of the next level; -1 for the last one.</summary>
    public int nextLvId;

    /// <summary>The title is the text "A_" with this number, which is told the <see cref="progress"/>.</summary>
    public int name;

    public string des = "";

    /// <summary>What the counter must reach.</summary>
    public int progress;

    public string icon = "";

    /// <summary>The play counter that is measured.</summary>
    public string key = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] reward = [];

    public int JumpId;
}
