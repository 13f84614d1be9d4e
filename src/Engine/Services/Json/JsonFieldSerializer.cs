using System.Buffers;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pavik.Engine;

/// <summary>Reads and writes plain records as JSON: their public fields by exact name, in the order of the source.</summary>
/// <remarks>
/// Enumerations are numbers and vectors { x, y, z }. A field marked <see cref="JsonIgnoreAttribute"/>,
/// or of a type that is no plain data, is left out.
/// </remarks>
public static class JsonFieldSerializer
{
    private static readonly JsonReaderOptions Options = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <summary>Reads a record. Members that the text lacks, or gives as null, keep the values of a new record; unknown ones are ignored.</summary>
    /// <exception cref="JsonException">The text is no JSON, or a value does not fit its field; the message says where.</exception>
    public static T? Read<T>(ReadOnlySpan<char> text)
    {
        var bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        try
        {
            return Read<T>(bytes.AsSpan(0, Encoding.UTF8.GetBytes(text, bytes)));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    /// <summary>
    /// As <see cref="Read{T}(ReadOnlySpan{byte})"/>, but a value that does not fit its field affects nothing else:
    /// a member keeps its default, a place in a list is empty.
    /// </summary>
    /// <param name="onInvalidValue">Called for each value that does not fit, with what is wrong.</param>
    /// <exception cref="JsonException">The text is no JSON, or no record at all.</exception>
    public static T? Read<T>(ReadOnlySpan<byte> utf8, Action<string> onInvalidValue)
    {
        JsonCodec.OnInvalidValue = onInvalidValue;
        try
        {
            return Read<T>(utf8);
        }
        finally
        {
            JsonCodec.OnInvalidValue = null;
        }
    }

    /// <inheritdoc cref="Read{T}(ReadOnlySpan{char})"/>
    public static T? Read<T>(ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, Options);
        try
        {
            reader.Read();
            return reader.TokenType == JsonTokenType.Null ? default : JsonCodec<T>.Instance.Read(ref reader);
        }
        catch (InvalidOperationException failure)
        {
            // The reader checks the characters of a string only when its value is asked for, and then throws this exception.
            throw new JsonException($"The text at byte {reader.TokenStartIndex} has an invalid character", failure);
        }
    }

    /// <summary>Writes a value as JSON, without blanks; characters beyond ASCII stay as they are.</summary>
    /// <param name="keepNulls">Writes missing texts, lists and records as null in place of empty ones.</param>
    public static string Write(object value, bool keepNulls = false)
    {
        var writer = new JsonWriter(keepNulls);
        JsonCodec.Of(value.GetType()).WriteObject(value, writer);
        return writer.ToString();
    }
}
