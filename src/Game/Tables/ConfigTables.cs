using System.Reflection;

namespace Proj_pavik;

/// <summary>The list of all configuration tables, whose loader classes are in TableLoaders.cs. They are loaded in the order of that file.</summary>
internal static class ConfigTables
{
    public static IConfigTable[] All =>
    [
        .. TypeCatalogue.Of(typeof(ConfigTables).Assembly).FindTypesDerivedFrom<IConfigTable>()
            .OrderBy(static loader => loader.MetadataToken)
            .Select(static loader => (IConfigTable)GetInstance(loader)),
    ];

    private static object GetInstance(Type loader)
        => loader.GetProperty("Instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.GetValue(null)!;
}
