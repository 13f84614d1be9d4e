/*
 * Reads and writes texts; other tokens, such as numbers, are rejected instead of converted, and
 * the writer decides how null appears.
 */
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonStringCodec : JsonCodec<string?>
{
    public override string Read(ref Utf8JsonReader reader)
        => reader.TokenType == JsonTokenType.String ? reader.GetString()! : throw CreateMismatchException(reader, "A text");

    public override void Write(string? value, JsonWriter writer)
    {
        if (value is null)
            writer.AddNullOrEmpty("\"\"");
        else
            writer.AddQuoted(value);
    }
}
