namespace Pavik.Engine;

/// <summary>A field's value that refers to another object of the same template, or to a component on it.</summary>
internal sealed class PlannedReference(Type type, string path, int line) : PlannedValue
{
    public override bool TryCreate(TemplateMaker maker, SceneObject? at, out object? value)
        => (value = maker.FindReferenceTarget(at, path, type, line)) is not null;
}
