using System.Globalization;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>Every kind of number; a whole one takes a broken value without its fraction, and a number in quotes counts too.</summary>
internal sealed class JsonNumberForm<T> : JsonForm<T> where T : struct, INumber<T>
{
    public override T Read(ref Utf8JsonReader reader)
    {
        if (T.TryParse(reader.ValueSpan, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return number;
        return double.TryParse(reader.ValueSpan, NumberStyles.Float, CultureInfo.InvariantCulture, out var broken)
            ? T.CreateSaturating(broken)
            : throw Unfitting(reader, "A number");
    }

    // JSON has no sign for what is no number; one such value must not cost a whole save.
    public override void Write(T value, JsonText text) => text.AddNumber(T.IsFinite(value) ? value : T.Zero);
}
