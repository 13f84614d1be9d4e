namespace Pavik.Engine;

/// <summary>A field that a content file sets, and its value: a ready one, null, or a <see cref="PlannedValue"/> that is made with each object.</summary>
internal readonly record struct PlannedField(TemplateMember Member, object? Value)
{
    public static void FillFields(object target, IEnumerable<PlannedField> fields, TemplateMaker maker, SceneObject? at)
    {
        foreach (var field in fields)
            if (maker.TryCreateValue(field.Value, at, out var value))
                field.Member.Field.SetValue(target, value);
    }
}
