namespace Proj_pavik;

/// <summary>A set of attribute values; an attribute that is missing counts as 0.</summary>
public sealed class PropertiesDic
{
    public int Attack => 0;

    public int HP => 0;

    /// <summary>Every attribute one after another.</summary>
    public string AppendAll() => "";
}
