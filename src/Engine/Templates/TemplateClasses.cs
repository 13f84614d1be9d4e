using System.Reflection;

namespace Pavik.Engine;

/// <summary>Finds component and asset classes by the names that content files use.</summary>
internal static class TemplateClasses
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Searched = [];

    // A name that two classes share stands here without a class.
    private static readonly Dictionary<string, Type?> Known = [];
    private static Type outletsClass = typeof(Outlets);
    private static volatile bool isComplete;

    // The game's assembly may be loaded later than the first template is read.
    static TemplateClasses() => AppDomain.CurrentDomain.AssemblyLoad += static (_, loading) =>
    {
        if (CanHaveComponents(loading.LoadedAssembly))
            isComplete = false;
    };

    /// <summary>The loaded assemblies that can have components: the engine and whoever builds on it.</summary>
    public static IEnumerable<Assembly> Assemblies => AppDomain.CurrentDomain.GetAssemblies().Where(CanHaveComponents);

    /// <summary>The class that lists a template's named objects: the game's own if it has one.</summary>
    public static Type OutletsClass
    {
        get
        {
            lock (Gate)
            {
                Complete();
                return outletsClass;
            }
        }
    }

    /// <summary>By the class's own name, or with its namespace where two share it.</summary>
    public static Type? Find(string name, Type parent)
    {
        lock (Gate)
        {
            Complete();
            var found = Known.GetValueOrDefault(name);
            return parent.IsAssignableFrom(found) ? found : null;
        }
    }

    private static bool CanHaveComponents(Assembly assembly)
    {
        var engine = typeof(TemplateClasses).Assembly;
        return assembly == engine || (!assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name));
    }

    private static void Complete()
    {
        if (isComplete)
            return;

        // Said first, so that an assembly which is loaded meanwhile is not missed.
        isComplete = true;
        foreach (var assembly in Assemblies)
        {
            if (!Searched.Add(assembly))
                continue;
            var types = TypeCatalogue.Of(assembly);
            foreach (var type in types.DerivedFrom<Component>().Concat(types.DerivedFrom<Asset>()).Where(type => !type.ContainsGenericParameters))
            {
                Known[type.Name] = Known.ContainsKey(type.Name) ? null : type;
                Known[type.FullName!] = type;
                if (type.IsSubclassOf(typeof(Outlets)))
                    outletsClass = type;
            }
        }
    }
}
