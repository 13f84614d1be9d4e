using System.Text.Json;
using Acornima;
using Jint.Native;
using Jint.Runtime;
using JsonSerializer = Jint.Native.Json.JsonSerializer;

namespace Pavik.ContentBuilder;

/// <summary>What the script of a table exports: its rows, and as "names" what its columns stand for elsewhere.</summary>
internal sealed record TableScript(IReadOnlyList<JsonElement> Rows, IReadOnlyList<ColumnMeaning> Meanings)
{
    /// <exception cref="ContentException"/>
    public static TableScript Run(SourceAsset asset)
    {
        var running = asset.File;
        try
        {
            using var engine = new Jint.Engine();
            foreach (var shared in asset.Parts)
            {
                running = shared;
                engine.Execute(shared.ReadText(), shared.Path);
            }

            running = asset.File;
            engine.Modules.Add(running.Path, running.ReadText());
            var exports = engine.Modules.Import(running.Path);
            return new TableScript(
                Read("default") is not { } rows ? [] : rows.ValueKind == JsonValueKind.Array ? [.. rows.EnumerateArray()] : [rows],
                Read("names") is { } names ? ColumnMeaning.ReadAll(names) : []);

            JsonElement? Read(string name) => exports.Get(name) is { } value && value != JsValue.Undefined
                ? JsonElement.Parse(new JsonSerializer(engine).Serialize(value).ToString())
                : null;
        }
        catch (JavaScriptException failure)
        {
            // Shared functions fail because of what a table asks of them.
            throw new ContentException(running, failure.Location.SourceFile == running.Path ? failure.Location.Start.Line : 1, failure.Message);
        }
        catch (ParseErrorException failure)
        {
            throw new ContentException(running, Math.Max(failure.LineNumber, 1), failure.Description);
        }
    }
}
