namespace Proj_pavik;

/// <summary>One step in the movement of a team. Its copies change while they run.</summary>
/// <remarks>Nothing reads Remarks.</remarks>
public sealed class MoveActionRef : ConfigRow
{
    /// <summary>The next step waits for this one.</summary>
    public bool NeedWaitFinsih;

    public float MoveTime;
    public MoveActionType moveActionType;

    /// <summary>What they mean depends on the kind.</summary>
    public float[] values = [];

    /// <summary>The places in the team that it moves; none means all, -1 any.</summary>
    public int[] OPEnemyIndexs = [];

    /// <summary>A curve or angles, for kinds that follow one.</summary>
    public string Curve = "";

    public string Remarks = "";
}
