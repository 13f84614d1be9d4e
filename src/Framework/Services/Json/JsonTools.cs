using System.Globalization;
using System.Reflection;

namespace Ferrox.Tools;

/// <summary>Helper methods that both the reader and the writer of JSON use.</summary>
public static class JsonTools
{
    private const BindingFlags DeclaredFieldFlags = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    // A text ends at the first quote, so a quote inside the text is written as this private-use character.
    private const char InnerQuote = '\uE022';

    /// <summary>Returns the kind of JSON value that a type becomes, which is one of the constants in <see cref="DataType"/>.</summary>
    public static string GetDataType(Type type)
    {
        if (type == typeof(int) || type == typeof(float) || type == typeof(double) || type == typeof(long))
            return DataType.NUMBER;
        if (type == typeof(string))
            return DataType.STRING;
        if (type == typeof(bool))
            return DataType.BOOL;
        if (type.GenericTypeArguments.Length > 1)
            return DataType.DICTIONARY;
        if (type.IsGenericType || type.IsArray)
            return DataType.ARRAY;
        return !type.IsValueType || HasFields(type) ? DataType.OBJECT : DataType.OTHER;
    }

    internal static bool HasFields(Type type) => type.GetFields().Length > 0;

    /// <summary>The fields of a class that are written to JSON: its own in the order of the source code, then the inherited ones.</summary>
    internal static IEnumerable<FieldInfo> GetFields(Type type)
    {
        for (var at = type; at is not null; at = at.BaseType)
            foreach (var field in at.GetFields(DeclaredFieldFlags).OrderBy(field => field.MetadataToken))
                yield return field;
    }

    /// <summary>Writes a number with up to 15 digits, or 7 for a float, independent of the system's language.</summary>
    internal static string ToInvariantText(object value) => value switch
    {
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        IFormattable other => other.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "",
    };

    internal static string Quote(string text) => $"\"{text.Replace('"', InnerQuote)}\"";

    internal static string RestoreInnerQuotes(string text) => text.Replace(InnerQuote, '"');
}
