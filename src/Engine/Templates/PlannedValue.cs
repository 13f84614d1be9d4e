namespace Pavik.Engine;

/// <summary>A value of a field that must be made anew each time a template or scene is built, or that refers to other objects or assets.</summary>
internal abstract class PlannedValue
{
    /// <summary>Makes the value; false when this is impossible, and the field then keeps what it has.</summary>
    /// <param name="at">The object whose component is being filled; null inside a data asset.</param>
    public abstract bool TryCreate(TemplateMaker maker, SceneObject? at, out object? value);
}
