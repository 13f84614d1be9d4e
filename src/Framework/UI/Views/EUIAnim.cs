namespace Ferrox;

/// <summary>The animations with which a window opens and closes.</summary>
public enum EUIAnim
{
    None,
    FadeIn,
    FadeOut,
    ScaleIn,
    ScaleOut,

    /// <summary>The window's class plays its own animation.</summary>
    Customize,
}
