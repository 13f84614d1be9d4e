namespace Proj_pavik;

/// <summary>One step in the movement of a team of enemies. Each team works with its own copy of the row, which changes during the movement.</summary>
/// <remarks>Nothing reads Remarks.</remarks>
public sealed class MoveActionRef : ConfigRow
{
    /// <summary>Whether the next step waits until this one is finished.</summary>
    public bool NeedWaitFinsih;

    public float MoveTime;
    public MoveActionType moveActionType;

    /// <summary>The values of the step; their meaning depends on its kind.</summary>
    public float[] values = [];

    /// <summary>The places in the team whose enemies move. An empty list stands for all places, and -1 for a place that the game chooses at random.</summary>
    public int[] OPEnemyIndexs = [];

    /// <summary>The curve or the angles of the movement; only used by some kinds of steps.</summary>
    public string Curve = "";

    public string Remarks = "";
}
