/*
 * Feeds one fully filled JSON row per table through its dictionary and compares what is written
 * back. ReadRows collects the expected rows from embedded resources, and their names become the
 * theory's cases. The types are known only by name, so ARowKeepsAllOfItsColumns finds them by
 * reflection and InvokeGeneric calls CheckRow with them. CheckRow first uses FindEmptyFields to
 * make sure that no field was left at its default, and then compares the JSON.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests that a row of every table, with all of its columns filled, is read back unchanged. The rows stand in the files of the folder Rows.</summary>
public sealed class TableRowTests : IDisposable
{
    /// <summary>
    /// Keyed by table name, and read once for all cases, because TableNames is needed before a test
    /// object exists.
    /// </summary>
    private static readonly Dictionary<string, JsonElement> ExpectedRows = ReadRows();

    private readonly GameRun game = new();

    public static TheoryData<string> TableNames => [.. ExpectedRows.Keys];

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(TableNames))]
    public void ARowKeepsAllOfItsColumns(string table)
    {
        var assembly = typeof(ConfigRow).Assembly;
        // The order must match the type parameters of CheckRow: first the dictionary, then the
        // row. An unknown name throws here and so fails that table's case.
        var types = new[] { $"{table}Dictionary", table }
            .Select(name => assembly.GetType($"{typeof(ConfigRow).Namespace}.{name}", throwOnError: true)!).ToArray();
        InvokeGeneric(nameof(CheckRow), types, ExpectedRows[table]);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// A file may hold rows of several tables, one property for each. A table that occurs twice
    /// makes ToDictionary throw, which stops all cases.
    /// </summary>
    private static Dictionary<string, JsonElement> ReadRows()
    {
        var tests = typeof(TableRowTests).Assembly;
        return tests.GetManifestResourceNames()
            .Where(static name => name.Contains(".Config.Rows."))
            .SelectMany(name => JsonElement.Parse(new StreamReader(tests.GetManifestResourceStream(name)!).ReadToEnd()).EnumerateObject())
            .ToDictionary(static row => row.Name, static row => row.Value);
    }

    /// <summary>
    /// DoNotWrapExceptions lets a failed assertion arrive as it is, and not inside a
    /// TargetInvocationException. The method is searched by name among the private static ones, so
    /// CheckRow and CreateEmpty must remain private, static and without overloads.
    /// </summary>
    private static object? InvokeGeneric(string method, Type[] types, params object[] arguments)
        => typeof(TableRowTests).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(types).Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    private static void CheckRow<TLoader, TRow>(JsonElement expected)
        where TLoader : TableDictionary<TLoader, TRow>, new()
        where TRow : ConfigRow, new()
    {
        TestRows.AddRows(DicSingleton<TLoader>.Instance, expected.GetRawText());
        var id = expected.GetProperty(nameof(ConfigRow.id)).GetInt32();
        // The stored row and the fresh copy are both checked, since they are obtained through
        // different methods.
        foreach (var row in new[] { TableDictionary<TLoader, TRow>.GetParam(id), TableDictionary<TLoader, TRow>.GetNewParam(id) })
        {
            Assert.NotNull(row);
            // A column that is missing in the expected row would keep its default and prove
            // nothing, so such fields are reported by their paths.
            Assert.Empty(FindEmptyFields(row, typeof(TRow).Name));
            var kept = JsonFieldSerializer.Write(row);
            // The comparison ignores the order of properties and white space, but not a missing or
            // an additional column.
            Assert.True(
                JsonElement.DeepEquals(expected, JsonElement.Parse(kept)),
                $"The row should be{Environment.NewLine}{expected}{Environment.NewLine}but it is{Environment.NewLine}{kept}");
        }
    }

    /// <summary>
    /// Reading an empty JSON object gives the values a record has before its columns are filled,
    /// including those set by initializers.
    /// </summary>
    private static object CreateEmpty<T>() => JsonFieldSerializer.Read<T>("{}")!;

    /// <summary>The paths of all fields that still have the value that a new record has.</summary>
    private static IEnumerable<string> FindEmptyFields(object record, string path)
    {
        var unfilled = InvokeGeneric(nameof(CreateEmpty), [record.GetType()]);
        foreach (var field in record.GetType().GetFields().Where(static field => !field.IsStatic && !field.IsDefined(typeof(JsonIgnoreAttribute))))
        {
            var inner = $"{path}.{field.Name}";
            var value = field.GetValue(record);
            // Texts and plain values are empty if they equal the default, so a number column
            // filled with 0 is reported when its default is 0. Lists are empty without entries;
            // their plain entries are not examined, but records in them are searched under paths
            // such as "Row.Items[0].Num". Other objects are searched field by field.
            var empty = value switch
            {
                null => [inner],
                string or ValueType when value.Equals(field.GetValue(unfilled)) => [inner],
                string or ValueType => [],
                IList { Count: 0 } => [inner],
                IList list => list.Cast<object>().SelectMany((entry, i) => entry is string or ValueType ? [] : FindEmptyFields(entry, $"{inner}[{i}]")),
                _ => FindEmptyFields(value, inner),
            };
            foreach (var found in empty)
                yield return found;
        }
    }
}
