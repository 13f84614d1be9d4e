namespace Pavik.Engine;

/// <summary>A field's value that is written as one text, such as a curve. The text is read anew for each object, so that none share the value.</summary>
internal sealed class PlannedTextRecord(Type type, string text) : PlannedValue
{
    public static bool SupportsType(Type type) => typeof(ITextSerializable).IsAssignableFrom(type);

    public override bool TryCreate(TemplateMaker maker, SceneObject? at, out object? value)
    {
        value = Parse();
        return true;
    }

    /// <exception cref="FormatException">Says what is wrong with the text.</exception>
    public object Parse()
    {
        var record = (ITextSerializable)Activator.CreateInstance(type, nonPublic: true)!;
        record.SetFromText(text);
        return record;
    }
}
