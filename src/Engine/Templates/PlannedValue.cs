namespace Pavik.Engine;

/// <summary>A field's value that cannot be shared between two readings of a file, or that speaks of other objects.</summary>
internal abstract class PlannedValue
{
    /// <summary>False when it cannot be made; the field then keeps what it has.</summary>
    /// <param name="at">The object whose component is being filled; none inside a data asset.</param>
    public abstract bool TryMake(TemplateMaker maker, SceneObject? at, out object? value);
}
