/*
 * Reads and writes truth values as the bare words true and false; quoted words and numbers are
 * refused.
 */
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonTruthForm : JsonForm<bool>
{
    public override bool Read(ref Utf8JsonReader reader)
        => reader.TokenType is JsonTokenType.True or JsonTokenType.False ? reader.GetBoolean() : throw Unfitting(reader, "True or false");

    public override void Write(bool value, JsonText text) => text.Add(value ? "true" : "false");
}
