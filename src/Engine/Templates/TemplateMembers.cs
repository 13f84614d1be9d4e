/*
 * Works out by reflection which instance fields of a class content files can set, and sorts the
 * type of each field into a kind. FindMembers gathers the fields of a class, asks GetValueKind
 * whether a field's type can be written at all, and takes the public spelling from
 * GetNameInTemplates. Members and kinds are kept per type in concurrent dictionaries, so several
 * threads may ask at once and later calls skip the reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Decides which fields of components and records can be set in templates, and under which names.</summary>
public static class TemplateMembers
{
    private const BindingFlags DeclaredFieldFlags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<Type, TemplateMember[]> MembersByType = new();
    private static readonly ConcurrentDictionary<Type, TemplateValueKind> ValueKindsByType = new();

    /// <summary>The template fields of a class: those of its base classes first, then in the order of the source.</summary>
    public static IReadOnlyList<TemplateMember> Of(Type type) => MembersByType.GetOrAdd(type, static key => FindMembers(key).ToArray());

    public static TemplateValueKind GetValueKind(Type type) => ValueKindsByType.GetOrAdd(type, DetermineValueKind);

    /// <summary>
    /// The first match decides. A structure that holds references is not Plain, but can still be a
    /// Record by its attribute. Arrays and lists ask again for their element: int[][] is an Array
    /// because int[] is one, while List&lt;object&gt; gives None because object does. The fields of
    /// a record are not looked at here, so a record may contain its own type.
    /// </summary>
    private static TemplateValueKind DetermineValueKind(Type type)
    {
        if (type == typeof(string) || type.IsEnum || (type.IsValueType && !HoldsReferences(type)))
            return TemplateValueKind.Plain;
        if (typeof(EngineObject).IsAssignableFrom(type))
            return TemplateValueKind.Reference;
        if (typeof(Asset).IsAssignableFrom(type))
            return TemplateValueKind.Asset;
        if (type.IsDefined(typeof(TemplateRecordAttribute), inherit: false))
            return TemplateValueKind.Record;
        if (type.IsSZArray && GetValueKind(type.GetElementType()!) != TemplateValueKind.None)
            return TemplateValueKind.Array;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) && GetValueKind(type.GetGenericArguments()[0]) != TemplateValueKind.None)
            return TemplateValueKind.List;
        return TemplateValueKind.None;
    }

    private static IEnumerable<TemplateMember> FindMembers(Type type)
    {
        // The walk up ends below Component, whose own fields are therefore not listed.
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(Component))
            foreach (var inherited in Of(parent))
                yield return inherited;
        foreach (var field in type.GetFields(DeclaredFieldFlags))
        {
            // NotInTemplate wins even on a public field; a field that is not public needs
            // TemplateField.
            if (field.IsInitOnly || field.IsDefined(typeof(NotInTemplateAttribute)) || !(field.IsPublic || field.IsDefined(typeof(TemplateFieldAttribute))))
                continue;
            var kind = GetValueKind(field.FieldType);
            if (kind != TemplateValueKind.None)
                yield return new TemplateMember(GetNameInTemplates(field), field, kind);
        }
    }

    private static string GetNameInTemplates(FieldInfo field)
    {
        if (field.IsPublic)
            return field.Name;
        // The field behind an automatic property is called <Property>k__BackingField.
        var name = field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        // "<Width>k__BackingField" becomes "Width" and a private "color" becomes "Color".
        return char.ToUpperInvariant(name[0]) + name[1..];
    }

    /// <summary>
    /// The runtime offers this test only as a generic method, so it is bound to the type by
    /// reflection.
    /// </summary>
    private static bool HoldsReferences(Type type) => (bool)typeof(RuntimeHelpers)
        .GetMethod(nameof(RuntimeHelpers.IsReferenceOrContainsReferences))!.MakeGenericMethod(type).Invoke(null, null)!;
}
