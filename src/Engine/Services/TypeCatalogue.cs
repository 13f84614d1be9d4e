using System.Collections.Concurrent;
using System.Reflection;

namespace Pavik.Engine;

/// <summary>Finds the classes of one or two assemblies that have a certain attribute or base class, always in the order of their full names.</summary>
public sealed class TypeCatalogue
{
    private static readonly ConcurrentDictionary<(Assembly, Assembly), TypeCatalogue> CataloguesByAssemblies = new();

    private readonly ConcurrentDictionary<(Type Asked, bool IsMark), Type[]> queryCache = new();
    private readonly Type[] types;

    private TypeCatalogue(IEnumerable<Assembly> assemblies)
        => types = [.. assemblies.SelectMany(static assembly => assembly.GetTypes()).OrderBy(static type => type.FullName, StringComparer.Ordinal)];

    public static TypeCatalogue Of(Assembly assembly) => Of(assembly, assembly);

    /// <summary>The classes of two assemblies, as if they stood in one.</summary>
    public static TypeCatalogue Of(Assembly one, Assembly other)
        => CataloguesByAssemblies.GetOrAdd((one, other), static both => new TypeCatalogue(new HashSet<Assembly> { both.Item1, both.Item2 }));

    /// <summary>All types that carry the attribute themselves.</summary>
    public IReadOnlyList<Type> FindTypesWithAttribute<T>() where T : Attribute
        => queryCache.GetOrAdd((typeof(T), true), key => Array.FindAll(types, type => type.IsDefined(key.Asked, inherit: false)));

    /// <summary>All classes that can be made and derive from the class, or implement the interface.</summary>
    public IReadOnlyList<Type> FindTypesDerivedFrom<T>() where T : class
        => queryCache.GetOrAdd((typeof(T), false), key => Array.FindAll(types,
            type => type is { IsClass: true, IsAbstract: false } && type != key.Asked && key.Asked.IsAssignableFrom(type)));
}
