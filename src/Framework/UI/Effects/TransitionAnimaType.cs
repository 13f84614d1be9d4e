namespace Ferrox;

/// <summary>What the transition view did last.</summary>
public enum TransitionAnimaType
{
    None,

    /// <summary>The screen is shown, or on its way.</summary>
    Show,

    /// <summary>The screen is covered, or on its way.</summary>
    Hide,
}
