namespace Ferrox;

/// <summary>How a window comes and goes.</summary>
public enum EUIAnim
{
    None,
    FadeIn,
    FadeOut,
    ScaleIn,
    ScaleOut,

    /// <summary>The window class has a routine of its own.</summary>
    Customize,
}
