namespace Proj_pavik;

/// <summary>A milestone of the player's career with its reward.</summary>
/// <remarks>Nothing reads HistoryDesc and ShowMsg.</remarks>
public sealed class GameHistory : ConfigRow
{
    /// <summary>A text's key; the text has a place for the number to reach.</summary>
    public string HistoryName = "";

    /// <summary>Comes first on the home screen's badge, unless it is 0.</summary>
    public int IfShow;

    public string HistoryDesc = "";

    /// <summary>What the counter must reach.</summary>
    public int progress;

    /// <summary>Item and count, in turn.</summary>
    public int[] reward = [];

    /// <summary>The play counter that is measured.</summary>
    public string HistoryKey = "";

    /// <summary>The place where one gets on with it, a row of <see cref="JumpUICheck"/>.</summary>
    public int JumpId;

    public string ShowIcon = "";
    public string ShowMsg = "";
}
