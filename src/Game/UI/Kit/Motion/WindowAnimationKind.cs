namespace Proj_pavik;

/// <summary>The kinds of windows, each with its own opening and closing animation.</summary>
public enum WindowAnimationKind
{
    /// <summary>A whole page. Its parts appear one after another.</summary>
    Page,

    /// <summary>A panel that moves up from below, over the page to which it belongs.</summary>
    Sheet,

    /// <summary>A question in front of everything else, with the character who asks it.</summary>
    Dialog,

    /// <summary>A short message that disappears by itself.</summary>
    Toast,
}
