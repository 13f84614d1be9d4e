using System.Text.Json;

namespace Pavik.Engine;

internal abstract class JsonForm<T> : JsonForm
{
    private static JsonForm<T>? instance;

    public static JsonForm<T> Instance => instance ??= (JsonForm<T>)Of(typeof(T));

    /// <summary>The reader stands on the value's first token, which is never null, and is left on its last.</summary>
    public abstract T Read(ref Utf8JsonReader reader);

    public abstract void Write(T value, JsonText text);

    public sealed override void WriteObject(object value, JsonText text) => Write((T)value, text);
}
