namespace Ferrox;

/// <summary>Tells where a control would stand; controls run in the order in which they were registered.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ControlOrder(int order) : Attribute
{
    public Type? ControlType;

    public int Order => order;
}
