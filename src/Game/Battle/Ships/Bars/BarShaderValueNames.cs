namespace Proj_pavik;

/// <summary>The names of the shader values that bars set, for <see cref="ShaderNames.ProgressBar"/> and <see cref="ShaderNames.SegmentBar"/>.</summary>
internal static class BarShaderValueNames
{
    public const string Progress = "_Progress";
    public const string Opacity = "_BG_A";

    /// <summary>How many lines divide the bar into segments.</summary>
    public const string DividerCount = "_CutNum";
}
