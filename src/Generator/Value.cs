namespace Pavik.Generator;

/// <summary>An answer or an argument; of a "secret" the log learns the length, of a "password" nothing.</summary>
internal sealed class Value(string kind, string name)
{
    public string Type => kind is "secret" or "password" ? "string" : kind;

    public string Name => name;

    /// <summary>What an interpolated text says of it.</summary>
    public string? Logged => kind switch
    {
        "password" => null,
        "secret" => $"{{NativeClass.Mask({name})}}",
        _ => $"{{{name}}}",
    };

    public static Value Parse(string text)
    {
        var words = text.Split(' ');
        return words.Length == 2 ? new Value(words[0], words[1]) : throw new FormatException($"'{text}' is no type with a name.");
    }
}
