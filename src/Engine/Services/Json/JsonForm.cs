/*
 * Chooses the form that reads and writes a type as JSON, and keeps it for later calls. Of looks in
 * Known and runs Make on a miss; Make goes from the special cases to the general one and creates
 * the matching generic form by reflection. Exists decides what counts as plain data and guards the
 * last case, records.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>How values of one type are written and read; made once for each type.</summary>
internal abstract class JsonForm
{
    /// <summary>Called with what is wrong with a value that does not fit its field; set only while a text is read that may have such values.</summary>
    [ThreadStatic]
    protected internal static Action<string>? OnUnfitting;

    private static readonly ConcurrentDictionary<Type, JsonForm> Known = new();

    /// <summary>
    /// Threads that ask for a new type at the same time may each run Make, but all of them get the
    /// one form that was stored.
    /// </summary>
    public static JsonForm Of(Type type) => Known.GetOrAdd(type, Make);

    /// <summary>Whether values of the type are plain data.</summary>
    public static bool Exists(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string))
            return true;
        if (type.IsSZArray)
            return Exists(type.GetElementType()!);
        // A list of int arrays passes, but a dictionary from string to object does not, because
        // object is refused below.
        if (IsGeneric(type, typeof(List<>)) || IsMap(type))
            return type.GetGenericArguments().All(Exists);
        // Interfaces count as abstract and are refused too. The fields of a record are not
        // examined here.
        return !type.IsAbstract && !type.IsPointer && type != typeof(object)
            && !typeof(Delegate).IsAssignableFrom(type) && !typeof(EngineObject).IsAssignableFrom(type) && !typeof(Asset).IsAssignableFrom(type);
    }

    public abstract void WriteObject(object value, JsonText text);

    protected static JsonException Unfitting(in Utf8JsonReader reader, string wanted)
        => new($"{wanted} was expected at byte {reader.TokenStartIndex}, not '{Encoding.UTF8.GetString(reader.ValueSpan)}'");

    private static JsonForm Make(Type type)
    {
        if (type == typeof(string))
            return new JsonTextForm();
        // This must come before the test for primitives: bool is one, but does not meet the
        // INumber constraint of the number form.
        if (type == typeof(bool))
            return new JsonTruthForm();
        if (type.IsEnum)
            return Make(typeof(JsonEnumerationForm<,>), type, type.GetEnumUnderlyingType());
        if (type.IsPrimitive)
            return Make(typeof(JsonNumberForm<>), type);
        if (type.IsSZArray)
            return Make(typeof(JsonArrayForm<>), type.GetElementType()!);
        // The element type is not checked here; an unsupported one throws when the first element
        // asks for its form.
        if (IsGeneric(type, typeof(List<>)))
            return Make(typeof(JsonListForm<>), type.GetGenericArguments());
        if (IsMap(type))
            return Make(typeof(JsonMapForm<,,>), [type, .. type.GetGenericArguments()]);
        return Exists(type) ? Make(typeof(JsonRecordForm<>), type) : throw new NotSupportedException($"{type} cannot be read or written as JSON, because it is not plain data.");
    }

    private static JsonForm Make(Type form, params Type[] arguments) => (JsonForm)Activator.CreateInstance(form.MakeGenericType(arguments))!;

    private static bool IsMap(Type type) => IsGeneric(type, typeof(Dictionary<,>)) || IsGeneric(type, typeof(OrderedDictionary<,>));

    private static bool IsGeneric(Type type, Type definition) => type.IsGenericType && type.GetGenericTypeDefinition() == definition;
}
