namespace Proj_pavik;

/// <summary>A milestone of the player's career with its reward.</summary>
/// <remarks>Nothing reads HistoryDesc and ShowMsg.</remarks>
public sealed class GameHistory : ConfigRow
{
    /// <summary>The description, as the key of a localised text. The game inserts the number to reach (<see cref="progress"/>).</summary>
    public string HistoryName = "";

    /// <summary>Whether the home screen shows this milestone before those with 0 here.</summary>
    public int IfShow;

    public string HistoryDesc = "";

    /// <summary>The number that the counter must reach.</summary>
    public int progress;

    /// <summary>Pairs of item id and count.</summary>
    public int[] reward = [];

    /// <summary>The name of the counter that measures the progress.</summary>
    public string HistoryKey = "";

    /// <summary>The row of <see cref="JumpUICheck"/> that leads to where the player can work on the goal.</summary>
    public int JumpId;

    public string ShowIcon = "";
    public string ShowMsg = "";
}
