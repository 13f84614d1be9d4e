using System.Text.Json;

namespace Pavik.Engine;

internal abstract class JsonForm<T> : JsonForm
{
    private static JsonForm<T>? instance;

    public static JsonForm<T> Instance => instance ??= (JsonForm<T>)Of(typeof(T));

    /// <summary>The reader stands on the value's first token, which is never null, and is left on its last.</summary>
    public abstract T Read(ref Utf8JsonReader reader);

    /// <summary>As <see cref="Read"/>; where somebody hears of values that do not fit, another one takes their place.</summary>
    public T ReadOr(T other, ref Utf8JsonReader reader)
    {
        if (OnUnfitting is not { } tell)
            return Read(ref reader);
        var beginning = reader;
        try
        {
            return Read(ref reader);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            // A text that is no JSON fails here again.
            reader = beginning;
            reader.Skip();
            tell(failure.Message);
            return other;
        }
    }

    public abstract void Write(T value, JsonText text);

    public sealed override void WriteObject(object value, JsonText text) => Write((T)value, text);
}
