namespace Proj_pavik;

/// <summary>How long a kill streak stays open after its first kill, its second and so on.</summary>
public sealed class KillStageInfo : ConfigRow
{
    /// <summary>Milliseconds.</summary>
    public int stageTime;
}
