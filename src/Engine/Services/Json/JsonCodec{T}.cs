using System.Text.Json;

namespace Pavik.Engine;

internal abstract class JsonCodec<T> : JsonCodec
{
    private static JsonCodec<T>? instance;

    public static JsonCodec<T> Instance => instance ??= (JsonCodec<T>)Of(typeof(T));

    /// <summary>Reads a value. The reader must be at the value's first token, which is never null; afterwards it is at the last token.</summary>
    public abstract T Read(ref Utf8JsonReader reader);

    /// <summary>
    /// As <see cref="Read"/>, but if <see cref="JsonCodec.OnInvalidValue"/> is set, a value that does not fit is reported there,
    /// and the result is <paramref name="other"/>.
    /// </summary>
    public T ReadOrFallback(T other, ref Utf8JsonReader reader)
    {
        if (OnInvalidValue is not { } tell)
            return Read(ref reader);
        var beginning = reader;
        try
        {
            return Read(ref reader);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            // Goes back to the value and skips it. If the text is not valid JSON, Skip throws an exception, too.
            reader = beginning;
            reader.Skip();
            tell(failure.Message);
            return other;
        }
    }

    public abstract void Write(T value, JsonWriter writer);

    public sealed override void WriteObject(object value, JsonWriter writer) => Write((T)value, writer);
}
