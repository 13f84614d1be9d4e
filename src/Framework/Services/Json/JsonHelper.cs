using System.Globalization;
using System.Text;

namespace Ferrox.Tools;

/// <summary>Reads JSON, and tolerates names without quotes, nulls in arrays (which are left out), and missing brackets at the end.</summary>
public sealed class JsonHelper
{
    // The reader is recursive, and a stack overflow would end the program.
    private const int MaxDepth = 200;

    private string text = "";
    private int position;
    private int depth;

    // The character that was read last; null at the end of the text.
    private char? current;

    /// <summary>Whether the last text had its closing bracket, and so was not cut off.</summary>
    internal bool IsAtClosingBracket => current is '}' or ']';

    /// <summary>Reads a text; null if it does not begin with an object or an array.</summary>
    /// <exception cref="FormatException">The text cannot be read.</exception>
    public JsonData? GetJsonData(string json)
    {
        text = json;
        position = 0;
        depth = 0;
        current = NextSignificantChar();
        return current is '{' or '[' ? ReadCurrentValue() : null;
    }

    private JsonData? ReadValue()
    {
        current = NextSignificantChar();
        return ReadCurrentValue();
    }

    private JsonData? ReadCurrentValue()
    {
        if (current is not ('{' or '['))
            return ReadScalar();
        depth++;
        if (depth > MaxDepth)
            throw new FormatException("The text is nested too deeply.");
        var node = current == '{' ? ReadObject() : ReadArray();
        depth--;
        return node;
    }

    private JsonData ReadObject()
    {
        var node = new JsonData();
        node.SetType(DataType.OBJECT);
        while (current is not (null or '}') && position < text.Length)
        {
            if (current != ',')
            {
                var key = ReadKey().Trim();
                if (key.Length == 0)
                    break;
                node.SetValue(JsonTools.RestoreInnerQuotes(key), ReadValue());
            }

            current = NextSignificantChar();
        }

        return node;
    }

    private string ReadKey()
    {
        var key = new StringBuilder();
        while (current is not (null or ':' or '}'))
        {
            if (current is not ('"' or '{'))
                key.Append(current);
            current = NextChar();
        }

        return key.ToString();
    }

    private JsonData ReadArray()
    {
        var elements = new List<JsonData>();
        for (current = NextSignificantChar(); current is not (null or ']'); current = NextSignificantChar())
        {
            if (current == '}')
                throw new FormatException($"At position {position}, an array ends with '}}' instead of ']'.");
            if (current != ',' && ReadCurrentValue() is { } element)
                elements.Add(element);
        }

        var node = new JsonData();
        node.SetValue(elements);
        return node;
    }

    private JsonData? ReadScalar()
    {
        switch (current)
        {
            case null:
                throw new FormatException("The text ends where a value should be.");
            case '"':
                return JsonData.CreateLeaf(JsonTools.RestoreInnerQuotes(ReadString()));
            case 't' or 'T' or 'f' or 'F':
                return JsonData.CreateLeaf((current + ReadWord()).Equals("true", StringComparison.OrdinalIgnoreCase));
            case 'n' or 'N':
                ReadWord();
                return null;
        }

        var word = current + ReadWord();
        if (word is not ("}" or "]"))
            return JsonData.CreateLeaf(double.Parse(word.Trim(), NumberStyles.Float, CultureInfo.InvariantCulture));
        // There is no value: the bracket closes the surrounding object or array, which reads the bracket again.
        position--;
        return null;
    }

    private string ReadString()
    {
        var value = new StringBuilder();
        for (var next = NextChar(); next is not (null or '"'); next = NextChar())
            value.Append(next);
        return value.ToString();
    }

    private string ReadWord()
    {
        var word = new StringBuilder();
        for (var next = NextChar(); next is not (null or '"' or ','); next = NextChar())
        {
            if (next is '}' or ']')
            {
                position--;
                break;
            }

            word.Append(next);
        }

        return word.ToString();
    }

    private char? NextSignificantChar()
    {
        var next = NextChar();
        while (next == ' ')
            next = NextChar();
        return next;
    }

    private char? NextChar()
    {
        while (position < text.Length)
        {
            var next = text[position];
            position++;
            if (next is not ('\r' or '\n'))
                return next;
        }

        return null;
    }
}
