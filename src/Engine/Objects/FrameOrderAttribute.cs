namespace Pavik.Engine;

/// <summary>Places a component's per-frame calls before (negative) or after (positive) those of all others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
