using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>Finds the enumerations that scripts of tables use by name. They can use all public enumerations of the game and the framework.</summary>
internal static partial class GameEnumerations
{
    // All enumerations by name. If two share a name, neither can be used.
    private static readonly Dictionary<string, Type> EnumerationsByName = new[] { typeof(ConfigRow).Assembly, typeof(FXLanguageConfig).Assembly }
        .SelectMany(static assembly => assembly.GetExportedTypes())
        .Where(static type => type.IsEnum && !type.IsNested)
        .GroupBy(static type => type.Name)
        .Where(static group => group.Count() == 1)
        .ToDictionary(static group => group.Key, static group => group.Single());

    // Cached, because all tables use the same shared scripts.
    private static readonly ConditionalWeakTable<SourceFile, IReadOnlyList<Type>> EnumerationsByScript = [];

    /// <summary>All enumerations whose names appear in the table's script or in its shared scripts.</summary>
    public static IEnumerable<Type> FindUsedBy(SourceAsset table)
        => table.AdditionalFiles.Prepend(table.File).SelectMany(static file => EnumerationsByScript.GetValue(file, FindInScript)).Distinct();

    public static IEnumerable<(string Name, int Number)> GetMembers(Type enumeration)
        => enumeration.GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(static member => (member.Name, Convert.ToInt32(member.GetRawConstantValue())));

    private static IReadOnlyList<Type> FindInScript(SourceFile script)
        => [.. WordRegex().Matches(script.ReadText()).Select(static word => EnumerationsByName.GetValueOrDefault(word.Value)).OfType<Type>().Distinct()];

    [GeneratedRegex(@"[A-Z]\w+")]
    private static partial Regex WordRegex();
}
