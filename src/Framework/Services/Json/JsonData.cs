using System.Globalization;

namespace Ferrox.Tools;

/// <summary>One node of a JSON document: a value, an array or an object.</summary>
public sealed class JsonData
{
    // The members of an object go by their names, those of an array by their numbers.
    private readonly Dictionary<object, JsonData?> members = [];
    private readonly List<string> keyOrder = [];
    private object? value;

    /// <summary>One of <see cref="DataType"/>; empty for a new node.</summary>
    public string Type { get; private set; } = "";

    /// <summary>Of an array's elements.</summary>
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

    /// <summary>A key that was there keeps its place.</summary>
    public void SetValue(object key, JsonData? node)
    {
        members[key] = node;
        var name = JsonTools.TextOf(key);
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

    /// <summary>The names of an object's members in the order of the text; none for anything else.</summary>
    public List<string>? GetKeys() => Type == DataType.OBJECT ? keyOrder : null;

    /// <summary>None for anything but an array.</summary>
    public List<JsonData>? GetList()
    {
        if (Type != DataType.ARRAY)
            return null;
        if (value is Array array)
            return [.. array.Cast<object>().Select(Leaf)];
        return [.. Enumerable.Range(0, Count).Select(index => Get(index)).OfType<JsonData>()];
    }

    public Dictionary<object, JsonData?> GetObjDict() => members;

    public int ToInt() => value is null ? 0 : int.Parse(ToString(), CultureInfo.InvariantCulture);

    public float ToFloat() => value is null ? 0 : float.Parse(ToString(), CultureInfo.InvariantCulture);

    public bool ToBool() => ToString().Equals("true", StringComparison.OrdinalIgnoreCase);

    /// <summary>A list, a truth, a 32-bit number or a text.</summary>
    public object? ToValue() => Type switch
    {
        DataType.ARRAY => GetList(),
        DataType.BOOL => ToBool(),
        DataType.NUMBER => ToFloat(),
        _ => ToString(),
    };

    public override string ToString() => value is null ? "" : JsonTools.TextOf(value);

    internal static JsonData Leaf(object value)
    {
        var leaf = new JsonData();
        leaf.SetValue(value);
        return leaf;
    }
}
