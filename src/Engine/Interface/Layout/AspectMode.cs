namespace Pavik.Engine;

public enum AspectMode
{
    None,
    WidthControlsHeight,
    HeightControlsWidth,

    /// <summary>As large as possible within the parent.</summary>
    FitInParent,

    /// <summary>As small as possible around the parent.</summary>
    EnvelopeParent,
}
