using System.Runtime.CompilerServices;
using Acornima;
using Acornima.Ast;
using Jint;
using Jint.Native;
using Jint.Native.Object;
using Jint.Runtime;
using JsonSerializer = Jint.Native.Json.JsonSerializer;

namespace Pavik.ContentBuilder;

/// <summary>
/// Runs the script of a table.
/// It exports the rows, the references of the columns ("names"), rules for their values ("demands"), and limits for scarce items ("limits").
/// </summary>
internal static class TableScript
{
    private const string RowsExport = "default";
    private const string NamesExport = "names";
    private const string DemandsExport = "demands";
    private const string LimitsExport = "limits";

    // Each demand is a function of the table's script. It is called for each value of its column, and returns what is wrong with the value.
    private const string RuleCheckScript = """
        (rows, demands) => Object.fromEntries(Object.entries(demands).map(([column, demand]) => {
          if (typeof demand !== "function")
            throw new Error(`demands: the demand on ${column} is not a function; its name may be misspelt`);
          const values = rows.map(row => row?.[column]);
          return [column, values.map((value, i) => rows[i] && demand(value, i, values, rows) || "")];
        }))
        """;

    // Shared functions turn words into numbers, and keep the words in the variable "words", so that messages can show them.
    private const string WordsExpression = "typeof words === 'undefined' ? {} : words";

    // Ends a script with an endless loop after about a second. The longest of our tables takes a hundredth of these statements.
    private const int MaxStatements = 10_000_000;
    private const int MaxRecursionDepth = 1000;

    // Cached, because both the check and the build need a table's rows, and all tables need the shared scripts.
    private static readonly ConditionalWeakTable<SourceAsset, Lazy<string>> ResultsByAsset = [];
    private static readonly ConditionalWeakTable<SourceFile, Lazy<Prepared<Script>>> PreparedSharedScripts = [];

    /// <summary>The table in the format of <see cref="TableSource.Serialize"/>.</summary>
    /// <exception cref="ContentException"/>
    public static string Run(SourceAsset asset) => ResultsByAsset.GetValue(asset, static key => new(() => RunUncached(key))).Value;

    private static string RunUncached(SourceAsset asset)
    {
        var running = asset.File;
        try
        {
            using var engine = new Jint.Engine(static options => options.MaxStatements(MaxStatements).LimitRecursion(MaxRecursionDepth));
            foreach (var enumeration in GameEnumerations.FindUsedBy(asset))
                engine.SetValue(enumeration.Name, new ScriptEnumeration(engine, asset, enumeration));
            foreach (var shared in asset.AdditionalFiles)
            {
                running = shared;
                engine.Execute(PreparedSharedScripts.GetValue(shared, static file => new(() => PrepareSharedScript(file))).Value);
            }

            running = asset.File;
            var module = Jint.Engine.PrepareModule(running.ReadText(), running.Path);
            DuplicateKeyValidator.Validate(running, module.Program!);
            engine.Modules.Add(running.Path, builder => builder.AddModule(module));
            return SerializeExports(asset.File, engine, engine.Modules.Import(running.Path));
        }
        catch (JavaScriptException failure)
        {
            throw ScriptErrorLocator.CreateException(asset, running, failure);
        }
        catch (ScriptPreparationException failure)
        {
            var cause = failure.InnerException as ParseErrorException;
            throw new ContentException(running, Math.Max(cause?.LineNumber ?? 1, 1), cause?.Description ?? failure.Message);
        }
        catch (StatementsCountOverflowException)
        {
            throw new ContentException(running, 1, "the script runs too long; a loop in it may never end");
        }
        catch (RecursionDepthOverflowException)
        {
            throw new ContentException(running, 1, "a function of the script calls itself without end");
        }
    }

    private static Prepared<Script> PrepareSharedScript(SourceFile shared)
    {
        var script = Jint.Engine.PrepareScript(shared.ReadText(), shared.Path);
        DuplicateKeyValidator.Validate(shared, script.Program!);
        return script;
    }

    private static string SerializeExports(SourceFile file, Jint.Engine engine, ObjectInstance exports)
    {
        var exported = exports.GetOwnPropertyKeys(Types.String).Select(static key => key.ToString());
        if (exported.Except([RowsExport, NamesExport, DemandsExport, LimitsExport]).FirstOrDefault() is { } unknown)
            throw new ContentException(file, 1, $"a table cannot export '{unknown}', only {RowsExport} (its rows), {NamesExport} (what the columns refer to), "
                + $"{DemandsExport} (what the columns must fulfil) and {LimitsExport} (what only listed sources may give)");
        foreach (var name in (string[])[NamesExport, DemandsExport])
            if (exports.Get(name) is var columns && !columns.IsUndefined() && (!columns.IsObject() || columns.IsArray()))
                throw new ContentException(file, 1, $"{name}: should be an object with the names of columns as its keys");

        var rows = exports.Get(RowsExport);
        if (!rows.IsArray())
            rows = new JsArray(engine, rows.IsUndefined() ? [] : [rows]);
        var demands = exports.Get(DemandsExport);
        return TableSource.Serialize(
            SerializeValue(rows),
            SerializeValue(exports.Get(NamesExport)),
            SerializeValue(demands.IsUndefined() ? demands : engine.Invoke(engine.Evaluate(RuleCheckScript), rows, demands)),
            SerializeValue(exports.Get(LimitsExport), "[]"),
            SerializeValue(engine.Evaluate(WordsExpression)));

        string SerializeValue(JsValue value, string none = "{}") => value.IsUndefined() ? none : new JsonSerializer(engine).Serialize(value).ToString();
    }
}
