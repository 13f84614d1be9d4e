using System.Globalization;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>Reads and writes every kind of number. Integer types drop a fraction, and numbers in quotes are read, too.</summary>
internal sealed class JsonNumberCodec<T> : JsonCodec<T> where T : struct, INumber<T>
{
    public override T Read(ref Utf8JsonReader reader)
    {
        if (T.TryParse(reader.ValueSpan, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return number;
        return double.TryParse(reader.ValueSpan, NumberStyles.Float, CultureInfo.InvariantCulture, out var broken)
            ? T.CreateSaturating(broken)
            : throw CreateMismatchException(reader, "A number");
    }

    // JSON cannot express infinity or NaN, and one such value must not make a whole save fail.
    public override void Write(T value, JsonWriter writer) => writer.AddNumber(T.IsFinite(value) ? value : T.Zero);
}
