/*
 * Collects JSON in a StringBuilder until ToString returns it. Only AddQuoted escapes its text;
 * brackets, commas and colons come from the callers through AddRaw, and their order is not checked
 * here.
 */
using System.Globalization;
using System.Text;

namespace Pavik.Engine;

/// <summary>Puts together a JSON text.</summary>
internal sealed class JsonWriter(bool keepsNulls)
{
    private readonly StringBuilder text = new();

    public void AddRaw(char mark) => text.Append(mark);

    public void AddRaw(string ready) => text.Append(ready);

    /// <summary>
    /// With the culture of the system, 1.5 could come out as 1,5, which a JSON array would take for
    /// two numbers.
    /// </summary>
    public void AddNumber<T>(T number) where T : IFormattable => text.Append(CultureInfo.InvariantCulture, $"{number}");

    /// <summary>Writes a missing value, either as null or as <paramref name="empty"/>.</summary>
    public void AddNullOrEmpty(string empty) => text.Append(keepsNulls ? "null" : empty);

    public void AddQuoted(string value)
    {
        text.Append('"');
        foreach (var letter in value)
            AddEscaped(letter);
        text.Append('"');
    }

    public override string ToString() => text.ToString();

    private void AddEscaped(char letter)
    {
        switch (letter)
        {
            case '"' or '\\':
                text.Append('\\').Append(letter);
                break;
            case '\n':
                text.Append("\\n");
                break;
            case '\r':
                text.Append("\\r");
                break;
            case '\t':
                text.Append("\\t");
                break;
            case < ' ':
                text.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}");
                break;
            default:
                text.Append(letter);
                break;
        }
    }
}
