/*
 * Estimates memory by walking an object's fields through reflection. Measure handles strings and
 * one-dimensional arrays directly; for other types it takes a layout, built from the type and
 * cached, and calls itself for the owned content. A reference to anything else counts only as the
 * pointer.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Counts the bytes of an object with its texts, lists and records, but without other assets and scene objects to which it refers.</summary>
internal static class MemorySize
{
    private const BindingFlags DeclaredFieldFlags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const int ObjectHeaderSize = 16;
    private static readonly ConcurrentDictionary<Type, TypeLayout> LayoutsByType = new();

    public static long Measure(object thing)
    {
        if (thing is string text)
            return ObjectHeaderSize + (long)text.Length * sizeof(char);
        if (thing is Array { Rank: 1 } array)
            return GetArraySize(array, array.GetType().GetElementType()!);
        var form = LayoutsByType.GetOrAdd(thing.GetType(), static type => CreateTypeLayout(type));
        var bytes = form.SizeInBytes;
        foreach (var field in form.OwnedFields)
            if (field.GetValue(thing) is { } owned)
                bytes += Measure(owned);
        return bytes;
    }

    private static long GetArraySize(Array array, Type element)
    {
        // Elements of value types lie in the array itself, so an int[10] takes 16 + 40 = 56 bytes;
        // for other elements this counts only the references.
        var bytes = ObjectHeaderSize + (long)array.Length * RuntimeHelpers.SizeOf(element.TypeHandle);
        if (!element.IsValueType && IsOwned(element))
            foreach (var entry in array)
                bytes += entry is null ? 0 : Measure(entry);
        return bytes;
    }

    private static TypeLayout CreateTypeLayout(Type type)
    {
        var fields = new List<FieldInfo>();
        // GetFields leaves out the private fields of base classes, so each class in the chain is
        // asked for its own.
        for (var at = type; at is not null; at = at.BaseType)
            fields.AddRange(at.GetFields(DeclaredFieldFlags));
        var bytes = ObjectHeaderSize + fields.Sum(static field => (long)RuntimeHelpers.SizeOf(field.FieldType.TypeHandle));
        return new TypeLayout(bytes, [.. fields.Where(static field => !field.FieldType.IsValueType && IsOwned(field.FieldType))]);
    }

    /// <summary>
    /// Goes by the declared type, so a string in a field of type object is not followed. A list is
    /// measured through its own fields, so its inner array counts with its spare capacity.
    /// </summary>
    private static bool IsOwned(Type type) => type == typeof(string) || type.IsSZArray || type.IsDefined(typeof(TemplateRecordAttribute))
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>));

    /// <param name="OwnedFields">The fields whose content is counted as well.</param>
    private sealed record TypeLayout(long SizeInBytes, FieldInfo[] OwnedFields);
}
