/*
 * Reads and writes texts; a number or truth value is refused, not converted, and AddMissing
 * settles how null is written.
 */
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonTextForm : JsonForm<string?>
{
    public override string Read(ref Utf8JsonReader reader)
        => reader.TokenType == JsonTokenType.String ? reader.GetString()! : throw Unfitting(reader, "A text");

    public override void Write(string? value, JsonText text)
    {
        if (value is null)
            text.AddMissing("\"\"");
        else
            text.AddQuoted(value);
    }
}
