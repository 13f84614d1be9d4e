namespace Pavik.Generator;

/// <summary>The type and name of an argument or an answer. Of a "secret", only the length is logged, and of a "password" nothing.</summary>
internal sealed class TypedName(string kind, string name)
{
    public string Type => kind is "secret" or "password" ? "string" : kind;

    public string Name => name;

    /// <summary>The placeholder for this value in the interpolated text of a log line; null if it is not logged.</summary>
    public string? LogPlaceholder => kind switch
    {
        "password" => null,
        "secret" => $"{{NativeClass.Mask({name})}}",
        _ => $"{{{name}}}",
    };

    public static TypedName Parse(string text)
    {
        var words = text.Split(' ');
        return words.Length == 2 ? new TypedName(words[0], words[1]) : throw new FormatException($"'{text}' should be a type and a name, such as 'int id'.");
    }
}
