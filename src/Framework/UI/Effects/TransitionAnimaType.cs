namespace Ferrox;

/// <summary>The last action of the black cover between two scenes.</summary>
public enum TransitionAnimaType
{
    None,

    /// <summary>The screen is visible, or is fading in.</summary>
    Show,

    /// <summary>The screen is covered, or is fading out.</summary>
    Hide,
}
