/*
 * Reads and writes true and false; any other token, such as 1 or the text "true", throws a
 * JsonException instead of being converted.
 */
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonBooleanCodec : JsonCodec<bool>
{
    public override bool Read(ref Utf8JsonReader reader)
        => reader.TokenType is JsonTokenType.True or JsonTokenType.False ? reader.GetBoolean() : throw CreateMismatchException(reader, "True or false");

    public override void Write(bool value, JsonWriter writer) => writer.AddRaw(value ? "true" : "false");
}
