/*
 * Copies lists, arrays and records for a clone, and points references within the cloned tree at
 * the copies. The code that FieldCopier emits calls these methods for field values, and
 * ElementCopier leads back to them for entries, so nested lists and records are copied too. Before
 * any value is copied, the objects of the tree must carry the current stamp and their
 * CurrentClone, since RedirectToClone relies on both.
 */
namespace Pavik.Engine;

/// <summary>Copies those values of a clone that cannot simply be assigned: lists, records, and references to objects that are cloned as well.</summary>
internal static class CloneValueCopier
{
    // The number of the current cloning. Objects with the same CurrentCloneStamp belong to the tree that is being cloned, and have a copy.
    internal static int CurrentCloneStamp;

    /// <summary>
    /// An object outside the tree has another stamp and is returned as it is, so the clone shares
    /// it.
    /// </summary>
    public static T? RedirectToClone<T>(T? reference) where T : EngineObject
        => reference is not null && reference.CurrentCloneStamp == CurrentCloneStamp ? (T)reference.CurrentClone! : reference;

    public static T? CopyRecord<T>(T? record) where T : class
        => record is null ? null : RecordCopier<T>.Copy(record);

    public static List<T>? CopyList<T>(List<T>? list)
    {
        if (list is null)
            return null;
        var copy = new List<T>(list.Count);
        foreach (var element in list)
            copy.Add(ElementCopier<T>.Copy(element));
        return copy;
    }

    public static T[]? CopyArray<T>(T[]? array)
    {
        if (array is null)
            return null;
        var copy = (T[])array.Clone();
        // The shallow clone above is enough for plain values and assets; other entries are
        // replaced in place below.
        if (ElementCopier<T>.IsPlain)
            return copy;
        for (var i = 0; i < copy.Length; i++)
            copy[i] = ElementCopier<T>.Copy(copy[i]);
        return copy;
    }

    private static class RecordCopier<T> where T : class
    {
        private static readonly FieldCopier FieldCopier = new(typeof(T));
        private static readonly ObjectMaker Maker = new(typeof(T));

        public static T Copy(T record)
        {
            var copy = (T)Maker.Create();
            // Fields that are not template members keep what the constructor gave them.
            FieldCopier.Copy(record, copy);
            return copy;
        }
    }

    private static class ElementCopier<T>
    {
        public static readonly bool IsPlain = TemplateMembers.GetValueKind(typeof(T)) is TemplateValueKind.Plain or TemplateValueKind.Asset;
        public static readonly Func<T, T> Copy = CreateCopier();

        private static Func<T, T> CreateCopier()
        {
            var kind = TemplateMembers.GetValueKind(typeof(T));
            if (kind is TemplateValueKind.Plain or TemplateValueKind.Asset)
                return static value => value;
            var (method, argument) = kind switch
            {
                TemplateValueKind.Reference => (nameof(RedirectToClone), typeof(T)),
                TemplateValueKind.Record => (nameof(CopyRecord), typeof(T)),
                TemplateValueKind.List => (nameof(CopyList), typeof(T).GetGenericArguments()[0]),
                _ => (nameof(CopyArray), typeof(T).GetElementType()!),
            };
            // GetMethod finds only public methods here and throws on overloads, so the methods
            // named above must stay public, with one form each.
            return typeof(CloneValueCopier).GetMethod(method)!.MakeGenericMethod(argument).CreateDelegate<Func<T, T>>();
        }
    }
}
