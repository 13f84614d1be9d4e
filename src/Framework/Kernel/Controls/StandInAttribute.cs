namespace Ferrox;

/// <summary>Marks what only stands in for a feature that is still to come; a search for it lists them all. Such a window opens nothing.</summary>
/// <param name="feature">What brings the real thing.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method, Inherited = false)]
public sealed class StandInAttribute(string feature) : Attribute
{
    public string Feature { get; } = feature;

    public static bool Marks(Type type) => type.IsDefined(typeof(StandInAttribute), inherit: false);
}
