using System.Collections;

namespace Pavik.Engine;

/// <summary>A field's value that is a list or array.</summary>
internal sealed class PlannedList(Type type) : PlannedValue
{
    public Type EntryType { get; } = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];

    public List<object?> Entries { get; } = [];

    public override bool TryCreate(TemplateMaker maker, SceneObject? at, out object? value)
    {
        var array = Array.CreateInstance(EntryType, Entries.Count);
        for (var i = 0; i < Entries.Count; i++)
            // An entry that cannot be made stays empty, so that the others keep their places.
            if (maker.TryCreateValue(Entries[i], at, out var entry))
                array.SetValue(entry, i);
        value = type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
        return true;
    }
}
