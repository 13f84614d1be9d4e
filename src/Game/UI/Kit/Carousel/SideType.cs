namespace Proj_pavik;

/// <summary>What happens when the player drags a <see cref="CenterOnChild"/> beyond its first or last element.</summary>
public enum SideType
{
    /// <summary>The row can be dragged beyond its ends without a limit.</summary>
    NoLimit = 0,

    /// <summary>The row stops at the first and the last element.</summary>
    NoSide = 1,

    /// <summary>The row can be dragged a little beyond the first and the last element.</summary>
    OutSide = 2,

    /// <summary>The row is endless: after the last element, the first one follows.</summary>
    Loop = 3,
}
