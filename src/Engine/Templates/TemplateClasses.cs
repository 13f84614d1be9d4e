using System.Reflection;

namespace Pavik.Engine;

/// <summary>Finds component and asset classes by the names that content files use.</summary>
internal static class TemplateClasses
{
    private static readonly Lock SearchLock = new();
    private static readonly HashSet<Assembly> SearchedAssemblies = [];

    // Classes by their names. A short name that two classes share has no class here, because it would be ambiguous.
    private static readonly Dictionary<string, Type?> ClassesByName = [];
    private static Type outletsClass = typeof(Outlets);
    private static volatile bool areAllAssembliesSearched;

    // The game's assembly may be loaded after the first template was read; its classes must then be searched, too.
    static TemplateClasses() => AppDomain.CurrentDomain.AssemblyLoad += static (_, loading) =>
    {
        if (CanHaveComponents(loading.LoadedAssembly))
            areAllAssembliesSearched = false;
    };

    /// <summary>The loaded assemblies that can have components: the engine and those that refer to it.</summary>
    public static IEnumerable<Assembly> ComponentAssemblies => AppDomain.CurrentDomain.GetAssemblies().Where(CanHaveComponents);

    /// <summary>The class that lists a template's named objects: the game's own if it has one.</summary>
    public static Type OutletsClass
    {
        get
        {
            lock (SearchLock)
            {
                SearchNewAssemblies();
                return outletsClass;
            }
        }
    }

    /// <summary>Finds a class by its own name, or, if two classes share this name, by the one with the namespace.</summary>
    public static Type? Find(string name, Type parent)
    {
        lock (SearchLock)
        {
            SearchNewAssemblies();
            var found = ClassesByName.GetValueOrDefault(name);
            return parent.IsAssignableFrom(found) ? found : null;
        }
    }

    private static bool CanHaveComponents(Assembly assembly)
    {
        var engine = typeof(TemplateClasses).Assembly;
        return assembly == engine || (!assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name));
    }

    private static void SearchNewAssemblies()
    {
        if (areAllAssembliesSearched)
            return;

        // Set before the search, so that an assembly which is loaded meanwhile can clear it again.
        areAllAssembliesSearched = true;
        foreach (var assembly in ComponentAssemblies)
        {
            if (!SearchedAssemblies.Add(assembly))
                continue;
            var types = TypeCatalogue.Of(assembly);
            var candidates = types.FindTypesDerivedFrom<Component>().Concat(types.FindTypesDerivedFrom<Asset>());
            foreach (var type in candidates.Where(type => !type.ContainsGenericParameters))
            {
                ClassesByName[type.Name] = ClassesByName.ContainsKey(type.Name) ? null : type;
                ClassesByName[type.FullName!] = type;
                if (type.IsSubclassOf(typeof(Outlets)))
                    outletsClass = type;
            }
        }
    }
}
