using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>All texts of the game, joined from the files that lie beside what shows them.</summary>
internal sealed class TextTable
{
    public const string Bundle = "data/config" + AssetKinds.BundleEnding;
    public const string Path = "data/config/LanguageConfig.json";

    private readonly Dictionary<string, SourceText> texts = [];
    private readonly bool isDamaged;

    /// <summary>Without any text.</summary>
    public TextTable() { }

    /// <param name="asset">The project's file, which names the game's languages, and as its parts the files of texts.</param>
    public TextTable(SourceAsset asset, Action<ContentProblem> report)
    {
        Languages = ReadLanguages(asset.File, report);
        foreach (var text in asset.Parts.SelectMany(file => TextFile.Read(file, report)))
        {
            isDamaged |= text.IsDamaged;
            if (text.Key.Length == 0)
                continue;
            if (!texts.TryAdd(text.Key, text))
                Report(text, $"there is another text '{text.Key}': {texts[text.Key].File.Path}({texts[text.Key].Line})");
            else if (!text.IsDamaged && Languages.Where(language => text.Words.GetValueOrDefault(language, "").Length == 0).ToList() is { Count: > 0 } missing)
                Report(text, $"'{text.Key}' has no words in {string.Join(" and ", missing)}");
        }

        void Report(SourceText text, string problem) => report(new ContentProblem(text.File.Path, text.Line, problem));
    }

    /// <summary>Those that the game ships, as its tables name them.</summary>
    public IReadOnlyList<string> Languages { get; } = [];

    /// <summary>Where something cannot be read, any text may stand there.</summary>
    public bool Contains(string key) => isDamaged || texts.ContainsKey(key);

    /// <summary>As the game reads its tables.</summary>
    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(new
    {
        Datas = texts.Values.Select(static text => text.Words.Prepend(new(nameof(LangData.id), text.Key)).ToDictionary()),
    });

    private static List<string> ReadLanguages(SourceFile file, Action<ContentProblem> report)
    {
        try
        {
            if (FieldJson.Read<ProjectSetting>(file.ReadJson().GetRawText()) is { } project && project.VerifyLangValue())
                return [.. TextFile.Languages.Where(name => project.LangLibrary.HasFlag(Enum.Parse<LocalELangLibrary>(name, ignoreCase: true)))];
            report(new ContentProblem(file.Path, 1, "the numbers of its languages mean nothing"));
        }
        catch (ContentException failure)
        {
            report(failure.Problem);
        }
        catch (JsonException failure)
        {
            report(new ContentProblem(file.Path, 1, failure.Message));
        }

        return [];
    }
}
