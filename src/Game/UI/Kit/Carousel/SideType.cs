namespace Proj_pavik;

/// <summary>What happens at the ends of a <see cref="CenterOnChild"/>.</summary>
public enum SideType
{
    /// <summary>The row can be dragged away.</summary>
    NoLimit = 0,

    /// <summary>It stops at the first and the last element.</summary>
    NoSide = 1,

    /// <summary>It stops a little behind them.</summary>
    OutSide = 2,

    /// <summary>It has no ends.</summary>
    Loop = 3,
}
