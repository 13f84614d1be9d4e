namespace Proj_pavik;

/// <summary>
/// The time limit for the next kill of a kill streak.
/// The first row is for the time after the first kill, the second row after the second one, and so on.
/// </summary>
public sealed class KillStageInfo : ConfigRow
{
    /// <summary>The time until the next kill, in milliseconds.</summary>
    public int stageTime;
}
