namespace Pavik.Engine;

/// <summary>A record written as one text; each reader of the file gets its own.</summary>
internal sealed class PlannedText(Type type, string text) : PlannedValue
{
    public static bool IsFor(Type type) => typeof(ITemplateText).IsAssignableFrom(type);

    public override bool TryMake(TemplateMaker maker, SceneObject? at, out object? value)
    {
        value = Read();
        return true;
    }

    /// <exception cref="FormatException">Says what is wrong with the text.</exception>
    public object Read()
    {
        var record = (ITemplateText)Activator.CreateInstance(type, nonPublic: true)!;
        record.Read(text);
        return record;
    }
}
