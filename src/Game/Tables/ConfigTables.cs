using System.Reflection;

namespace Proj_pavik;

/// <summary>All configuration tables: the loaders of TableLoaders.cs, loaded in the order in which they stand there.</summary>
internal static class ConfigTables
{
    public static IConfigTable[] All =>
    [
        .. TypeCatalogue.Of(typeof(ConfigTables).Assembly).DerivedFrom<IConfigTable>()
            .OrderBy(static loader => loader.MetadataToken)
            .Select(static loader => (IConfigTable)InstanceOf(loader)),
    ];

    private static object InstanceOf(Type loader)
        => loader.GetProperty("Instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.GetValue(null)!;
}
