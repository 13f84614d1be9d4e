using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Proj_pavik;

/// <summary>Makes deep copies of rows, so that changes to a copy don't affect the lists and objects of the original.</summary>
internal static class RowCopy
{
    private static readonly Func<object, object> ShallowCopy = typeof(object)
        .GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    // For each class, the fields whose objects have to be copied as well; numbers and texts don't need that.
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> ReferenceFields = new();

    public static T Create<T>(T row) where T : class => (T)DeepCopy(row);

    private static object DeepCopy(object value)
    {
        var copy = ShallowCopy(value);
        if (copy is Array array)
            CopyEntries(array);
        else
            foreach (var field in GetReferenceFields(copy.GetType()))
                if (field.GetValue(copy) is { } held)
                    field.SetValue(copy, DeepCopy(held));
        return copy;
    }

    private static void CopyEntries(Array array)
    {
        if (!NeedsDeepCopy(array.GetType().GetElementType()!))
            return;
        IList entries = array;
        for (var i = 0; i < entries.Count; i++)
            if (entries[i] is { } entry)
                entries[i] = DeepCopy(entry);
    }

    // A list keeps its entries in a private array, so private fields count as well.
    private static FieldInfo[] GetReferenceFields(Type type) => ReferenceFields.GetOrAdd(type, static type =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Where(static field => NeedsDeepCopy(field.FieldType)),
    ]);

    private static bool NeedsDeepCopy(Type type) => !type.IsPrimitive && !type.IsEnum && type != typeof(string);
}
