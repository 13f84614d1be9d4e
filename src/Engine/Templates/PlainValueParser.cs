using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Pavik.Engine;

/// <summary>Reads numbers, texts, enumerations and small structures from the text of an attribute.</summary>
internal static class PlainValueParser
{
    private static readonly Dictionary<Type, ValueFormat> FormatsByType = new()
    {
        [typeof(string)] = new("a text", static text => text),
        [typeof(bool)] = new("true or false", static text => bool.TryParse(text, out var value) ? value : null),
        [typeof(byte)] = CreateNumberFormat<byte>(),
        [typeof(short)] = CreateNumberFormat<short>(),
        [typeof(int)] = CreateNumberFormat<int>(),
        [typeof(uint)] = CreateNumberFormat<uint>(),
        [typeof(long)] = CreateNumberFormat<long>(),
        [typeof(ulong)] = CreateNumberFormat<ulong>(),
        [typeof(float)] = CreateNumberFormat<float>(),
        [typeof(double)] = CreateNumberFormat<double>(),
        [typeof(Color)] = new("a colour such as #FF8800, #FF880080 or white", static text => Color.TryParse(text, out var value) ? value : null),
        [typeof(Vector3)] = new("x,y or x,y,z", static text => ParseNumbers(text) switch
        {
            [var x, var y] => new Vector3(x, y, 0),
            [var x, var y, var z] => new Vector3(x, y, z),
            _ => null,
        }),
        [typeof(Quaternion)] = new("degrees about z, or about x,y,z", static text => ParseNumbers(text) switch
        {
            [var z] => Rotations.AboutZ(z),
            [var x, var y, var z] => Rotations.FromEuler(x, y, z),
            _ => null,
        }),
    };

    private static readonly ConcurrentDictionary<Type, ConstructorInfo[]> ConstructorsByType = new();

    /// <summary>Reads a value of that type from a text; if this fails, returns null and tells what would have been right.</summary>
    public static object? Parse(Type type, string text, out string expected)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
        {
            expected = $"one of {string.Join(", ", Enum.GetNames(type))}";
            // Enum.TryParse also accepts numbers, even those that stand for no member.
            return !long.TryParse(text, CultureInfo.InvariantCulture, out _) && Enum.TryParse(type, text, out var value) ? value : null;
        }

        if (FormatsByType.TryGetValue(type, out var form))
        {
            expected = form.Description;
            return form.Parse(text);
        }

        return ParseStructure(type, text, out expected);
    }

    /// <summary>Reads numbers with commas between them; null if a part is anything else.</summary>
    public static float[]? ParseNumbers(string text)
    {
        var parts = text.Split(',');
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return numbers;
    }

    // A structure of numbers is written as its constructor takes them: 10,20 for a vector, 0,0,64,32 for a rectangle.
    private static object? ParseStructure(Type type, string text, out string expected)
    {
        var constructors = ConstructorsByType.GetOrAdd(type, static key => key.GetConstructors()
            .Where(constructor => constructor.GetParameters() is { Length: > 0 } parameters && parameters.All(parameter => IsNumber(parameter.ParameterType)))
            .ToArray());
        expected = constructors.Length == 0 ? "a child element with its fields" : string.Join(" or ", constructors.Select(DescribeParameters));
        if (ParseNumbers(text) is not { } numbers)
            return null;
        if (constructors.FirstOrDefault(constructor => constructor.GetParameters().Length == numbers.Length) is not { } chosen)
            return null;
        var arguments = chosen.GetParameters().Select((parameter, i)
            => Convert.ChangeType(numbers[i], parameter.ParameterType, CultureInfo.InvariantCulture));
        return chosen.Invoke([.. arguments]);
    }

    private static string DescribeParameters(ConstructorInfo constructor)
        => string.Join(',', constructor.GetParameters().Select(parameter => parameter.Name!.ToLowerInvariant()));

    private static bool IsNumber(Type type) => type == typeof(float) || type == typeof(int);

    private static ValueFormat CreateNumberFormat<T>() where T : struct, INumber<T>
    {
        var isWhole = T.One / (T.One + T.One) == T.Zero;
        // Without a style, .NET would take the comma in "0,5" for one between thousands, and read 5.
        var style = isWhole ? NumberStyles.Integer : NumberStyles.Float;
        return new ValueFormat(
            isWhole ? "a whole number" : "a number",
            text => T.TryParse(text, style, CultureInfo.InvariantCulture, out var value) ? value : null);
    }

    private sealed record ValueFormat(string Description, Func<string, object?> Parse);
}
