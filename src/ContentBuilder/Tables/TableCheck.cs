/*
 * Builds lookups of tables, texts and sprites in the constructor, against which Run then tests the
 * rows. For each table that could be read, Run looks for the game's class of the same name, and
 * CheckRows sends the rows through that class and back to see what gets lost. The values that
 * columns name go to FindMissing, which tries the tables first, then the texts, the sprites and
 * the asset index. Problems go to the report callback, and the checks continue after them.
 */
using System.Reflection;
using System.Text.Json;
using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>Reads every table as the game would and follows what its columns name: rows of other tables, texts, sprites and other assets.</summary>
internal sealed class TableCheck
{
    private const string TextKind = "text";
    private const string SpriteKind = "sprite";

    /// <summary>
    /// The row class is known only by its name at run time, so ReadRow is found by reflection and
    /// gets its type argument in Run.
    /// </summary>
    private static readonly MethodInfo ReadMethod = typeof(TableCheck).GetMethod(nameof(ReadRow), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly ContentIndex index;
    private readonly Action<ContentProblem> report;
    /// <summary>
    /// A null value marks a table whose script failed. Its name stays known, so that references to
    /// it are not taken for an unknown sort of asset.
    /// </summary>
    private readonly Dictionary<string, ContentTable?> tables;
    private readonly TextTable? texts;
    private readonly HashSet<string> sprites;

    public TableCheck(IReadOnlyList<SourceBundle> bundles, ContentIndex index, Action<ContentProblem> report)
    {
        this.index = index;
        this.report = report;
        var assets = bundles.SelectMany(bundle => bundle.Assets).ToList();
        texts = assets.Find(static asset => asset.Importer is TextTableImporter) is { } table ? new TextTable(table, report) : null;
        sprites = [.. assets.Where(asset => asset.Kind == AssetKinds.Atlas).SelectMany(atlas => atlas.Parts).Select(AtlasImporter.SpriteName)];
        tables = assets.Where(asset => asset.Importer is TableScriptImporter).AsParallel().ToDictionary(asset => asset.Name, Read);
    }

    public void Run()
    {
        foreach (var table in tables.Values.OfType<ContentTable>())
        {
            // The class must have exactly the table's name and stand in the namespace and assembly
            // of ConfigRow.
            if (typeof(ConfigRow).Assembly.GetType($"{typeof(ConfigRow).Namespace}.{table.Name}") is { } type)
                CheckRows(table, ReadMethod.MakeGenericMethod(type).CreateDelegate<Func<string, object?>>());
            else
                report(new ContentProblem(table.File.Path, 1, $"the game has no class '{table.Name}' for its rows"));
        }
    }

    private static object? ReadRow<T>(string json) => FieldJson.Read<T>(json);

    private static ContentTable? Read(SourceAsset asset)
    {
        try
        {
            return new ContentTable(asset.Name, asset.File, TableScript.Run(asset));
        }
        catch (ContentException)
        {
            // Building the table reports it.
            return null;
        }
    }

    /// <summary>A text can list several ids, each with numbers behind it; 0 and below stand for none.</summary>
    private static IEnumerable<int> IdsIn(string value)
        => value.Split(';').Select(entry => int.TryParse(entry.Split('_')[0].Split('-')[0], out var id) ? id : 0).Where(id => id > 0);

    /// <summary>The path to the first value that was lost when the game read the row.</summary>
    private static string? FindLost(JsonElement source, JsonElement read) => source.ValueKind switch
    {
        JsonValueKind.Object => source.EnumerateObject()
            .Select(member => !read.TryGetProperty(member.Name, out var kept) ? member.Name : FindLost(member.Value, kept) is { } lost ? $"{member.Name}.{lost}".TrimEnd('.') : null)
            .FirstOrDefault(lost => lost is not null),
        JsonValueKind.Array => source.EnumerateArray().Zip(read.EnumerateArray(), FindLost).FirstOrDefault(lost => lost is not null),
        JsonValueKind.Number when read.ValueKind == JsonValueKind.Number && Math.Abs(source.GetDouble() - read.GetDouble()) > 1e-6 * Math.Abs(source.GetDouble()) => "",
        // What a script calculates from nothing.
        JsonValueKind.Null => "",
        _ => null,
    };

    private void CheckRows(ContentTable table, Func<string, object?> read)
    {
        // An empty object gives a row with default values, and writing that row shows which
        // columns the class has.
        var columns = JsonElement.Parse(FieldJson.Write(read("{}")!));
        // Only the part before the first '.' or ':' is a column of the row itself, so 'reward.id'
        // is looked up as 'reward'.
        foreach (var meaning in table.Meanings)
            if (!columns.TryGetProperty(meaning.Column.Split('.', ':')[0], out _))
                report(new ContentProblem(table.File.Path, 1, $"names: the game has no column '{meaning.Column}'"));

        var ids = new HashSet<int>();
        foreach (var row in table.Rows)
        {
            if (!ids.Add(ContentTable.IdOf(row)))
                report(table.ProblemOf(row, "id", "an earlier row has it too"));
            try
            {
                // The row is read into the game's class and written again, so a value that is
                // absent or changed in the copy did not survive. The path names members, such as
                // 'cost.count', but not positions in a list.
                if (FindLost(row, JsonElement.Parse(FieldJson.Write(read(row.GetRawText())!))) is { } column)
                    report(table.ProblemOf(row, column, "the game has no such column, or it cannot hold this value"));
            }
            catch (JsonException failure)
            {
                // The failure ends only this step, so the references of the row are still checked
                // below.
                report(table.ProblemOf(row, "", failure.Message));
            }

            foreach (var meaning in table.Meanings)
                foreach (var (kind, value) in meaning.ValuesIn(row))
                    if (FindMissing(kind, value.ToString()) is { } missing)
                        report(table.ProblemOf(row, meaning.Column, $"there is no {missing}"));
        }
    }

    private string? FindMissing(string kind, string value)
    {
        if (value.Length == 0)
            return null;
        // With a null table the comparison is null == false, which is false, so nothing counts as
        // missing. For '1001_5;1002' the ids 1001 and 1002 are looked up, and the first one
        // missing is returned.
        if (tables.TryGetValue(kind, out var table))
            return IdsIn(value).Where(id => table?.Contains(id) == false).Select(id => $"{kind} {id}").FirstOrDefault();
        // Without a text table the comparison is null == true, so any text that is not empty is
        // reported.
        if (kind == TextKind)
            return texts?.Contains(value) == true ? null : $"text '{value}'";

        // A kind of two words carries a pattern: 'sprite icon_*' with the value 7 looks for the
        // sprite 'icon_7'. Otherwise the value itself is the path.
        var (sort, path) = kind.Split(' ') is [var first, var pattern] ? (first, pattern.Replace("*", value)) : (kind, value);
        if (sort == SpriteKind)
            return sprites.Contains(path) ? null : $"sprite '{path}'";
        if (Array.Find(AssetKinds.All, known => known.Name == sort) is not { } assetKind)
            return $"table or sort of asset '{kind}'";
        return index.Find(new AssetAddress(assetKind, path, "")) is null ? $"{sort} '{path}'" : null;
    }
}
