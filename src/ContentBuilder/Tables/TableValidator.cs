/*
 * Reads the tables in the constructor and checks them in Validate, because a reference can be
 * judged only when the rows of the other tables are known. Rows of script tables go through the
 * game's class and back in CheckRows, while rows of plain JSON tables are checked for their shape,
 * references and language columns. Both ways meet in CheckReferences, which leads through
 * FindReferenceMistake to FindMissingReference. Mistakes in rows are collected in their
 * ContentTable and reported at the end; those that concern a whole table go to the report callback
 * at once.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;
using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>Reads every table as the game does, and checks that everything to which its columns refer exists, such as rows, texts and sprites.</summary>
internal sealed class TableValidator
{
    private const string TextKind = "text";
    private const string SpriteKind = "sprite";
    private const string PictureKind = "picture";
    private const string BundleKind = "bundle";
    private const string PictureTableName = "MLanguageImageConfig";

    /// <summary>
    /// The row class is known only at run time, so Validate completes this generic method with the
    /// type that it finds.
    /// </summary>
    private static readonly MethodInfo ReadRowMethod = typeof(TableValidator).GetMethod(nameof(ReadRow), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly ContentIndex index;
    private readonly TextTable texts;
    private readonly Action<ContentProblem> report;
    /// <summary>
    /// A null value stands for a table that could not be read or whose name occurs more than once.
    /// The key remains, so that references to it are not called unknown, but their ids are not
    /// looked up.
    /// </summary>
    private readonly Dictionary<string, ContentTable?> tables = [];
    private readonly List<ContentTable> jsonTables;
    private readonly HashSet<string> spriteNames;
    private readonly HashSet<string?> pictureIds;
    private readonly HashSet<string> bundleNames;

    public TableValidator(IReadOnlyList<SourceBundle> sources, ContentIndex index, TextTable texts, AssetCache cache, Action<ContentProblem> report)
    {
        this.index = index;
        this.texts = texts;
        // ReadTable uses this callback, so it must be set before the tables are read below.
        this.report = report;
        bundleNames = [.. sources.Select(bundle => bundle.Name)];
        var assets = sources.SelectMany(bundle => bundle.Assets).ToList();
        spriteNames = [.. assets.Where(asset => asset.Kind == AssetKinds.Atlas).SelectMany(atlas => atlas.AdditionalFiles).Select(AtlasImporter.GetSpriteName)];
        var scripts = assets.FindAll(asset => asset.Importer is TableScriptImporter);
        // AsOrdered keeps the results in the order of the scripts, so that Zip pairs each asset
        // with its own table. ReadTable runs in parallel here, so the report callback can be
        // called from several threads at once.
        var results = scripts.AsParallel().AsOrdered().Select(asset => ReadTable(asset, () => RunScript(asset, cache)));
        foreach (var (asset, table) in scripts.Zip(results))
        {
            // The first table takes the name, even with a null value after a failed read, so a
            // later one of that name is reported in either case.
            if (tables.TryAdd(asset.Name, table))
                continue;
            report(new ContentProblem(asset.File.Path, 1, $"there is another table '{asset.Name}'"));
            // References to this name are ambiguous, so they are not checked.
            tables[asset.Name] = null;
        }

        var plainTables = assets.Where(asset => asset.Importer is CopyImporter && asset.File.Name.EndsWith(".json"));
        // ReadTable has reported the tables that failed, and OfType drops their nulls.
        jsonTables = [.. plainTables.Select(asset => ReadTable(asset, asset.File.ReadJson)).OfType<ContentTable>()];
        var pictureRows = jsonTables.Where(static document => document.Name == PictureTableName).SelectMany(static document => document.Rows);
        // The ids are kept as text, because references are compared with them as text: the row
        // with the id 12 is found as '12'.
        pictureIds = [.. pictureRows.Select(static row => ContentTable.FindId(row)?.ToString())];
    }

    public void Validate()
    {
        foreach (var table in tables.Values.OfType<ContentTable>())
        {
            // The delegate is made once for each table, so CheckRows can read row after row
            // without further reflection.
            if (typeof(ConfigRow).Assembly.GetType($"{typeof(ConfigRow).Namespace}.{table.Name}") is { } type)
                CheckRows(table, ReadRowMethod.MakeGenericMethod(type).CreateDelegate<Func<string, object?>>());
            else
                report(new ContentProblem(table.File.Path, 1, $"the game has no class '{table.Name}' for its rows"));
        }

        foreach (var document in jsonTables)
        {
            var columns = GetLanguageColumns(document.Name);
            // CheckIsRecord adds the problem itself. Rows that are not objects must be left out
            // here, because TryGetProperty throws on them.
            foreach (var row in document.Rows.Where(row => CheckIsRecord(document, row)))
            {
                CheckReferences(document, row);
                // JSON null turns into an empty text here, so null, an empty string and an empty
                // list count as missing, just like an absent column.
                foreach (var column in columns.Where(column => !row.TryGetProperty(column, out var shown) || shown.ToString() is "" or "[]"))
                    document.AddProblem(row, column, "language", "the value is missing, but the game is also published in this language");
            }
        }

        // Limits are checked against both sorts of table, because a row in either can give a
        // scarce item.
        var all = tables.Values.OfType<ContentTable>().Concat(jsonTables).ToList();
        foreach (var table in all.Where(static table => table.ScarceItemLimits is not null))
            new ScarceItemValidator(table, all, report).Validate();
        // This comes last, because the checks above, including those of the limits, still add
        // problems to the tables.
        foreach (var table in all)
            table.ReportProblems(report);
    }

    /// <summary>
    /// The cache holds the JSON text of TableScript.Run as UTF-8, and the script runs only if the
    /// cache calls the function.
    /// </summary>
    private static JsonElement RunScript(SourceAsset asset, AssetCache cache)
        => JsonElement.Parse(cache.GetOrCreate(asset, () => Encoding.UTF8.GetBytes(TableScript.Run(asset))));

    private static object? ReadRow<T>(string json) => JsonFieldSerializer.Read<T>(json);

    /// <summary>
    /// Empty parts pass, so that separators can also be signs: '12_3;-4' gives 12, 3, an empty part
    /// and 4. '12a', '1.5' and numbers too large for int do not pass.
    /// </summary>
    private static bool IsNumberList(string value) => value.Split(';', '_', '-').All(static part => part.Length == 0 || int.TryParse(part, out _));

    /// <summary>The path of the first value in the source that is missing or different after the game has read the row.</summary>
    private static string? FindLostValuePath(JsonElement source, JsonElement read) => source.ValueKind switch
    {
        JsonValueKind.Object => source.EnumerateObject().Select(member => FindLostPathInMember(member, read)).FirstOrDefault(lost => lost is not null),
        JsonValueKind.Array => source.EnumerateArray().Zip(read.EnumerateArray(), FindLostValuePath).FirstOrDefault(lost => lost is not null),
        JsonValueKind.Number when read.ValueKind == JsonValueKind.Number && Differ(source.GetDouble(), read.GetDouble()) => "",
        // A script gets NaN when it calculates with a missing value, and NaN is written as null.
        JsonValueKind.Null => "",
        _ => null,
    };

    private static string? FindLostPathInMember(JsonProperty member, JsonElement read)
    {
        if (!read.TryGetProperty(member.Name, out var kept))
            return member.Name;
        // A changed number gives an empty path, so the member 'cost' first becomes 'cost.', and
        // TrimEnd removes the dot. A loss further down gives 'cost.count', without positions in
        // lists.
        return FindLostValuePath(member.Value, kept) is { } lost ? $"{member.Name}.{lost}".TrimEnd('.') : null;
    }

    // The game keeps many numbers as floats, which are slightly different from those in the source.
    private static bool Differ(double written, double kept) => Math.Abs(written - kept) > 1e-6 * Math.Abs(written);

    private static bool CheckIsRecord(ContentTable table, JsonElement row)
    {
        if (row.ValueKind == JsonValueKind.Object)
            return true;
        table.AddProblem(row, "", "record", $"'{row.GetRawText()}' should be an object with the columns of the row");
        return false;
    }

    /// <summary>Reads a table; null if its source cannot be read.</summary>
    private ContentTable? ReadTable(SourceAsset asset, Func<JsonElement> read)
    {
        try
        {
            return new ContentTable(asset.Name, asset.File, TableSource.Parse(read()));
        }
        catch (ContentException failure)
        {
            // Only a ContentException becomes a problem of the table; other failures go on to the
            // caller.
            report(failure.Problem);
            return null;
        }
    }

    private void CheckRows(ContentTable table, Func<string, object?> read)
    {
        // Reading an empty object gives a row with default values, and writing it shows the
        // columns of the class.
        var columns = JsonElement.Parse(JsonFieldSerializer.Write(read("{}")!));
        // What follows the first '.', ':' or space is not part of the column's own name, so
        // 'reward.id' is checked as 'reward'.
        var named = table.References.Select(static reference => ("names", reference.Column));
        var demanded = table.RuleResults.Select(static demand => ("demands", demand.Column));
        foreach (var (export, column) in named.Concat(demanded))
            if (!columns.TryGetProperty(column.Split('.', ':', ' ')[0], out _))
                report(new ContentProblem(table.File.Path, 1, $"{export}: the game has no column '{column}'"));
        // The rules give one result for each row in the order of the rows, so Zip can pair them.
        // An empty text means that there is no mistake.
        foreach (var demand in table.RuleResults)
            foreach (var (row, mistake) in table.Rows.Zip(demand.MistakesByRow).Where(static pair => pair.Second.Length > 0))
                table.AddProblem(row, demand.Column, "demand", mistake);

        var ids = new HashSet<int>();
        foreach (var row in table.Rows)
        {
            if (!CheckIsRecord(table, row))
                continue;
            // Only an id that exists and is not a number is refused. The row is then skipped,
            // because the steps below need a numeric id.
            if (ContentTable.FindId(row) is { ValueKind: not JsonValueKind.Number })
            {
                table.AddProblem(row, "id", "number", "it should be a number");
                continue;
            }

            try
            {
                // A column that the class lacks is absent from the copy, and a value that it
                // cannot hold is changed. Such a row is reported, but its id and references are
                // still checked.
                var kept = JsonElement.Parse(JsonFieldSerializer.Write(read(row.GetRawText())!));
                if (FindLostValuePath(row, kept) is { } column)
                    table.AddProblem(row, column, "column", "the game has no such column, or it cannot hold this value");
            }
            catch (JsonException failure)
            {
                table.AddProblem(row, "", "value", failure.Message);
                // A row that cannot be read does not claim its id, so a later row with the same id
                // is not called a duplicate.
                continue;
            }

            if (!ids.Add(ContentTable.GetId(row)))
                table.AddProblem(row, "id", "id", "an earlier row has the same id");
            CheckReferences(table, row);
        }
    }

    private void CheckReferences(ContentTable table, JsonElement row)
    {
        foreach (var reference in table.References)
            foreach (var (kind, value) in reference.FindReferences(row))
                if (FindReferenceMistake(table, kind, value.ToString()) is { } mistake)
                    table.AddProblem(row, reference.Column, kind, mistake);
    }

    /// <summary>
    /// The columns for the game's languages, in which each row must have a value.
    /// The framework's own texts have no columns for some languages, which get the English text.
    /// </summary>
    private string[] GetLanguageColumns(string table)
    {
        // For other tables the type is null, which makes the list of columns empty.
        var type = table switch { PictureTableName => typeof(ImageData), nameof(FXLanguageConfig) => typeof(FXLanguageConfig), _ => null };
        return [.. type?.GetFields().Select(static field => field.Name).Where(name => texts.Languages.Contains(name, StringComparer.OrdinalIgnoreCase)) ?? []];
    }

    private string? FindReferenceMistake(ContentTable table, string kind, string value)
    {
        // The format is checked even if the table is null, since it does not depend on the rows.
        // An empty value passes as a single empty part.
        if (tables.ContainsKey(kind.Split('.')[0]) && !IsNumberList(value))
            return $"'{value}' should be whole numbers";
        if (FindMissingReference(kind, value) is not { } missing)
            return null;
        // The number may have been calculated from a word in the script, so the message shows the
        // word that its author can search for.
        return table.GetWordsForReference(missing) is { } words ? $"there is no {missing}, which stands for '{words}'" : $"there is no {missing}";
    }

    private string? FindMissingReference(string kind, string value)
    {
        if (value.Length == 0)
            return null;
        // A reference names a row of another table by its id, or by another column if the kind has one, such as "DropPool.poolid".
        var reference = kind.Split('.');
        // With a null table the comparison below is null == false, which is false, so no id counts
        // as missing.
        if (tables.TryGetValue(reference[0], out var table))
        {
            var column = reference.ElementAtOrDefault(1) ?? nameof(ConfigRow.id);
            // The query is lazy and stops at the first missing id. The kind 'DropPool.poolid' with
            // the id 12 gives 'DropPool.poolid 12', which is also the key for
            // GetWordsForReference.
            var missing = ColumnReference.ParseIds(value).Where(id => table?.ContainsNumber(id, column) == false);
            return missing.Select(id => $"{kind} {id}").FirstOrDefault();
        }

        // The extension is added and the result put in lower case before the lookup, so capitals
        // in the value make no difference.
        if (kind == BundleKind)
            return bundleNames.Contains((value + AssetKinds.BundleExtension).ToLowerInvariant()) ? null : $"bundle for '{value}'";

        // In a kind of two words, the second is a pattern: 'text name_*' with the value 7 looks
        // for the text 'name_7'. With any other number of words the whole kind is the sort.
        var (sort, path) = kind.Split(' ') is [var first, var pattern] ? (first, pattern.Replace("*", value)) : (kind, value);
        if (sort == TextKind)
            return texts.MayContain(path) ? null : $"text '{path}'";
        if (sort == SpriteKind)
            return spriteNames.Contains(path) ? null : $"sprite '{path}'";
        if (sort == PictureKind)
            return pictureIds.Contains(path) ? null : $"picture '{path}'";
        // The special sorts are handled above, so a name that is unknown here is neither a table
        // nor an asset kind, such as a misspelt one.
        if (Array.Find(AssetKinds.All, known => known.Name == sort) is not { } assetKind)
            return $"table or sort of asset '{kind}'";
        return index.Find(new AssetAddress(assetKind, path, "")) is null ? $"{sort} '{path}'" : null;
    }
}
