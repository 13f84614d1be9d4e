namespace Proj_pavik;

/// <summary>
/// Later contents of supply boxes, for players who have opened many or reached a certain mission.
/// The row of <see cref="BoxRule"/> with the same id describes them to the player.
/// </summary>
/// <remarks>Nothing reads desc and BaseRewards.</remarks>
public sealed class SupplyInfoEx : ConfigRow
{
    public string desc = "";
    public SupplyRewards[] BaseRewards = [];

    /// <summary>The pool from which the game draws the contents; with 0, the box has its first contents (<see cref="SupplyInfo.BaseRewards"/>).</summary>
    public int DropPool;

    /// <summary>The key of a localised text, for the box's rules.</summary>
    public string SupplyDesc = "";

    /// <summary>The number of opened boxes from which on the game uses this row. The rules that the player can read don't mention rows with 0.</summary>
    public int TimeLimit;

    /// <summary>The mission from which on the game uses this row; only for boxes with equipment.</summary>
    public int MissionLimit;

    /// <summary>The lucky points with which the game replaces the most common item of a box by one from <see cref="LuckyPool"/>; 0 for never.</summary>
    public int LuckyValue;

    public int LuckyPool;
}
