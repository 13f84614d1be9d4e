using System.Globalization;

namespace Ferrox.Tools;

/// <summary>One node of a JSON document: a value, an array or an object.</summary>
public sealed class JsonData
{
    // The key is a name for the members of an object, and a number for the elements of an array.
    private readonly Dictionary<object, JsonData?> members = [];
    private readonly List<string> keyOrder = [];
    private object? value;

    /// <summary>The kind of this node, which is one of the constants in <see cref="DataType"/>; empty for a new node.</summary>
    public string Type { get; private set; } = "";

    /// <summary>The number of elements of an array.</summary>
    public int Count { get; private set; }

    public JsonData? this[object key]
    {
        get => Get(key);
        set => members[key] = value;
    }

    public void SetType(string type) => Type = type;

    public void SetValue(object value)
    {
        this.value = value;
        Type = JsonTools.GetDataType(value.GetType());
    }

    /// <summary>Sets a member. If it already exists, its position does not change.</summary>
    public void SetValue(object key, JsonData? node)
    {
        members[key] = node;
        var name = JsonTools.ToInvariantText(key);
        if (!keyOrder.Contains(name))
            keyOrder.Add(name);
    }

    public void SetValue(IReadOnlyList<JsonData>? elements)
    {
        Type = DataType.ARRAY;
        Count = elements?.Count ?? 0;
        for (var i = 0; i < Count; i++)
            members[i] = elements![i];
    }

    public JsonData? Get(object key) => members.GetValueOrDefault(key);

    /// <summary>The names of an object's members in the order of the text; null if this is not an object.</summary>
    public List<string>? GetKeys() => Type == DataType.OBJECT ? keyOrder : null;

    /// <summary>The elements of an array; null if this is not an array.</summary>
    public List<JsonData>? GetList()
    {
        if (Type != DataType.ARRAY)
            return null;
        if (value is Array array)
            return [.. array.Cast<object>().Select(CreateLeaf)];
        return [.. Enumerable.Range(0, Count).Select(index => Get(index)).OfType<JsonData>()];
    }

    public Dictionary<object, JsonData?> GetObjDict() => members;

    public int ToInt() => value is null ? 0 : int.Parse(ToString(), CultureInfo.InvariantCulture);

    public float ToFloat() => value is null ? 0 : float.Parse(ToString(), CultureInfo.InvariantCulture);

    public bool ToBool() => ToString().Equals("true", StringComparison.OrdinalIgnoreCase);

    /// <summary>The value as a list, a bool, a float or a string.</summary>
    public object? ToValue() => Type switch
    {
        DataType.ARRAY => GetList(),
        DataType.BOOL => ToBool(),
        DataType.NUMBER => ToFloat(),
        _ => ToString(),
    };

    public override string ToString() => value is null ? "" : JsonTools.ToInvariantText(value);

    internal static JsonData CreateLeaf(object value)
    {
        var leaf = new JsonData();
        leaf.SetValue(value);
        return leaf;
    }
}
