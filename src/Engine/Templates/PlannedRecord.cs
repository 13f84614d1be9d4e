namespace Pavik.Engine;

/// <summary>A field's value that is a record, structure or data asset with fields of its own.</summary>
internal sealed class PlannedRecord(Type type, int line, IReadOnlyList<PlannedField> fields) : PlannedValue
{
    public override bool TryCreate(TemplateMaker maker, SceneObject? at, out object? value)
    {
        value = Activator.CreateInstance(type, nonPublic: true)!;
        PlannedField.FillFields(value, fields, maker, at);
        maker.Inspect(value, line);
        return true;
    }
}
