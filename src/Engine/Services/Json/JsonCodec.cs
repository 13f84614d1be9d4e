/*
 * Finds the codec for a type and keeps it for later calls. Of looks in a dictionary shared by all
 * threads and has Create choose a codec class on the first request. IsSupported tells beforehand
 * whether a type is plain data, and Create asks it only for types that no earlier case has taken.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>How values of one type are written and read; made once for each type.</summary>
internal abstract class JsonCodec
{
    /// <summary>Called with what is wrong with a value that does not fit its field; set only while a text is read that may have such values.</summary>
    [ThreadStatic]
    protected internal static Action<string>? OnInvalidValue;

    /// <summary>
    /// Two threads that ask for a new type at once may both create a codec, but GetOrAdd keeps one
    /// and returns it to both.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, JsonCodec> CodecsByType = new();

    public static JsonCodec Of(Type type) => CodecsByType.GetOrAdd(type, Create);

    /// <summary>Whether values of the type are plain data.</summary>
    public static bool IsSupported(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string))
            return true;
        if (type.IsSZArray)
            return IsSupported(type.GetElementType()!);
        // Keys, values and elements must be supported too, however deeply nested:
        // List<Dictionary<string, int[]>> passes, List<object> does not.
        if (IsGeneric(type, typeof(List<>)) || IsDictionary(type))
            return type.GetGenericArguments().All(IsSupported);
        // Decides by the type alone; the types of its fields are not looked at here.
        return !type.IsAbstract && !type.IsPointer && type != typeof(object)
            && !typeof(Delegate).IsAssignableFrom(type) && !typeof(EngineObject).IsAssignableFrom(type) && !typeof(Asset).IsAssignableFrom(type);
    }

    public abstract void WriteObject(object value, JsonWriter writer);

    protected static JsonException CreateMismatchException(in Utf8JsonReader reader, string wanted)
        => new($"{wanted} was expected at byte {reader.TokenStartIndex}, not '{Encoding.UTF8.GetString(reader.ValueSpan)}'");

    private static JsonCodec Create(Type type)
    {
        if (type == typeof(string))
            return new JsonStringCodec();
        if (type == typeof(bool))
            return new JsonBooleanCodec();
        if (type.IsEnum)
            return Create(typeof(JsonEnumCodec<,>), type, type.GetEnumUnderlyingType());
        // Must come after the test for bool, which is a primitive type too.
        if (type.IsPrimitive)
            return Create(typeof(JsonNumberCodec<>), type);
        if (type.IsSZArray)
            return Create(typeof(JsonArrayCodec<>), type.GetElementType()!);
        if (IsGeneric(type, typeof(List<>)))
            return Create(typeof(JsonListCodec<>), type.GetGenericArguments());
        // The codec gets the dictionary type itself before its key and value, so that one class
        // serves both kinds: Dictionary<string, int> leads to
        // JsonDictionaryCodec<Dictionary<string, int>, string, int>.
        if (IsDictionary(type))
            return Create(typeof(JsonDictionaryCodec<,,>), [type, .. type.GetGenericArguments()]);
        return IsSupported(type)
            ? Create(typeof(JsonRecordCodec<>), type)
            : throw new NotSupportedException($"{type} cannot be read or written as JSON, because it is not plain data.");
    }

    /// <summary>
    /// Each codec class created here needs a public constructor without parameters.
    /// </summary>
    private static JsonCodec Create(Type form, params Type[] arguments) => (JsonCodec)Activator.CreateInstance(form.MakeGenericType(arguments))!;

    private static bool IsDictionary(Type type) => IsGeneric(type, typeof(Dictionary<,>)) || IsGeneric(type, typeof(OrderedDictionary<,>));

    /// <summary>
    /// Matches the exact generic type only; a class derived from List&lt;string&gt; is not taken
    /// for a list.
    /// </summary>
    private static bool IsGeneric(Type type, Type definition) => type.IsGenericType && type.GetGenericTypeDefinition() == definition;
}
