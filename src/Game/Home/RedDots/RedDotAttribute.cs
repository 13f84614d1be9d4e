namespace Proj_pavik;

/// <summary>Marks the trigger that decides a kind of red dot; that is all it needs to be asked.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RedDotAttribute(RedDotType type) : Attribute
{
    public RedDotType Type { get; } = type;

    /// <summary>It only tells that something could grow.</summary>
    public bool IsGrowth { get; init; }
}
