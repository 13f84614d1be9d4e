namespace Proj_pavik;

/// <summary>Marks the class that decides when red dots of one kind are shown. Classes with this attribute are found automatically.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RedDotAttribute(RedDotType type) : Attribute
{
    public RedDotType Type { get; } = type;

    /// <summary>Whether the red dot only tells that something can be improved; it is shown as a small arrow then.</summary>
    public bool IsUpgradeHint { get; init; }
}
