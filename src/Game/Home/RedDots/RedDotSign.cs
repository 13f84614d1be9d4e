namespace Proj_pavik;

/// <summary>What a badge says. The higher one goes first.</summary>
public enum RedDotSign
{
    None,

    /// <summary>Something could grow, which nobody has to be called for: a small arrow.</summary>
    Growth,

    /// <summary>Something is worth a tap.</summary>
    Call,
}
