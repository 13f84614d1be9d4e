namespace Proj_pavik;

/// <summary>What bars tell their shaders, <see cref="ShaderNames.ProgressBar"/> and <see cref="ShaderNames.SegmentBar"/>.</summary>
internal static class BarValues
{
    public const string Progress = "_Progress";
    public const string Opacity = "_BG_A";

    /// <summary>How often the bar is cut.</summary>
    public const string Cuts = "_CutNum";
}
