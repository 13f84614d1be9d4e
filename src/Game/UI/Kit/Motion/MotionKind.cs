namespace Proj_pavik;

/// <summary>What kind of window comes and goes.</summary>
public enum MotionKind
{
    /// <summary>Light first, then one surface after the other.</summary>
    Page,

    /// <summary>Up from below, over what it belongs to.</summary>
    Sheet,

    /// <summary>A question in front of everything, and who asks it.</summary>
    Dialog,

    /// <summary>Goes by itself.</summary>
    Toast,
}
