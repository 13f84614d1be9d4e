using System.Collections;
using System.Globalization;

namespace Ferrox.Tools;

/// <summary>Converts objects to JSON and back, by their public fields. This is the framework's own, tolerant JSON without escape characters.</summary>
public static class Json
{
    /// <summary>Reads a text into a tree of nodes; null if the text cannot be read.</summary>
    public static JsonData? ToObject(string text) => ToObject(text, out _);

    /// <summary>Reads an object; null if the text cannot be read. A value that does not fit its field throws an exception.</summary>
    public static T? ToObject<T>(string text) => ToObject(text) is { } root ? (T?)GetT(typeof(T), root) : default;

    /// <summary>Converts the node to a value of this type; null if it has no value.</summary>
    public static object? GetT(Type type, JsonData node) => JsonTools.GetDataType(type) switch
    {
        DataType.NUMBER => ParseNumber(type, node.ToString()),
        DataType.STRING => node.ToString(),
        DataType.BOOL => node.ToBool(),
        DataType.ARRAY => CreateList(type, node),
        DataType.DICTIONARY => CreateDictionary(type, node),
        DataType.OBJECT => GetObjT(type, node),
        _ => null,
    };

    /// <summary>Converts the node to a new object. Fields that are missing or null in the node keep their default values.</summary>
    public static object? GetObjT(Type type, JsonData node)
    {
        if (!JsonTools.HasFields(type))
            return null;
        var instance = Activator.CreateInstance(type)!;
        foreach (var field in JsonTools.GetFields(type))
        {
            if (node.Get(field.Name) is not { } member)
                continue;
            var value = GetT(field.FieldType, member);
            if (value is not null || JsonTools.GetDataType(field.FieldType) == DataType.OBJECT)
                field.SetValue(instance, value);
        }

        return instance;
    }

    /// <summary>Writes a value or a whole document, without spaces.</summary>
    public static string ToJson(object value) => value is JsonData node ? Write(node) : Write(value);

    /// <param name="isWhole">False if the text was cut off. In this case the result has the part that is there.</param>
    internal static JsonData? ToObject(string text, out bool isWhole)
    {
        var reader = new JsonHelper();
        try
        {
            var root = reader.GetJsonData(StripLineBreaks(text));
            isWhole = reader.IsAtClosingBracket;
            return root;
        }
        catch (FormatException)
        {
            isWhole = false;
            return null;
        }
    }

    private static string StripLineBreaks(string text) => text.Replace("\r ", "").Replace("\n ", "").Replace("\r", "").Replace("\n", "");

    private static object ParseNumber(Type type, string text)
    {
        if (type == typeof(int))
            return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(long))
            return long.Parse(text, CultureInfo.InvariantCulture);
        var number = double.Parse(text, CultureInfo.InvariantCulture);
        return type == typeof(float) ? (object)(float)number : number;
    }

    private static IList? CreateList(Type type, JsonData node)
    {
        if (!typeof(IList).IsAssignableFrom(type))
            return null;
        var elementType = type.GetElementType() ?? type.GenericTypeArguments[0];
        var list = type.IsArray ? Array.CreateInstance(elementType, node.Count) : (IList)Activator.CreateInstance(type)!;
        for (var i = 0; i < node.Count; i++)
        {
            if (node.Get(i) is not { } element || GetT(elementType, element) is not { } value)
                continue;
            if (type.IsArray)
                list[i] = value;
            else
                list.Add(value);
        }

        return list;
    }

    private static IDictionary? CreateDictionary(Type type, JsonData node)
    {
        if (node.GetObjDict().Count == 0)
            return null;
        var (keyType, valueType) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var (key, member) in node.GetObjDict())
        {
            var name = JsonTools.ToInvariantText(key);
            if (member is not null && GetT(valueType, member) is { } value)
                map.Add(JsonTools.GetDataType(keyType) == DataType.NUMBER ? ParseNumber(keyType, name) : name, value);
        }

        return map;
    }

    private static string Write(object value) => JsonTools.GetDataType(value.GetType()) switch
    {
        DataType.NUMBER => JsonTools.ToInvariantText(value),
        DataType.STRING => JsonTools.Quote((string)value),
        DataType.BOOL => (bool)value ? "true" : "false",
        DataType.ARRAY => $"[{string.Join(',', ((IEnumerable)value).Cast<object>().Select(Write))}]",
        DataType.DICTIONARY => WrapInBraces(WriteEntries((IDictionary)value)),
        DataType.OBJECT => WrapInBraces(WriteMembers(value)),
        _ => "",
    };

    private static string Write(JsonData node) => node.Type switch
    {
        DataType.NUMBER => node.ToString(),
        DataType.STRING => JsonTools.Quote(node.ToString()),
        DataType.BOOL => node.ToBool() ? "true" : "false",
        DataType.ARRAY => $"[{string.Join(',', node.GetList()!.Select(Write))}]",
        DataType.OBJECT => WrapInBraces(node.GetKeys()!.Select(key => $"{JsonTools.Quote(key)}:{(node.Get(key) is { } member ? Write(member) : "null")}")),
        _ => "",
    };

    private static IEnumerable<string> WriteEntries(IDictionary map)
        => map.Keys.Cast<object>().Where(key => map[key] is not null).Select(key => $"{Write(key)}:{Write(map[key]!)}");

    private static IEnumerable<string> WriteMembers(object value)
        => JsonTools.GetFields(value.GetType()).Select(field => $"\"{field.Name}\":{(field.GetValue(value) is { } held ? Write(held) : "null")}");

    private static string WrapInBraces(IEnumerable<string> members) => $"{{{string.Join(',', members)}}}";
}
