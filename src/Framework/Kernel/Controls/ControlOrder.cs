namespace Ferrox;

/// <summary>The order in which a control would like to run. Nothing reads this attribute: controls run in the order in which they were registered.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ControlOrder(int order) : Attribute
{
    public Type? ControlType;

    public int Order => order;
}
