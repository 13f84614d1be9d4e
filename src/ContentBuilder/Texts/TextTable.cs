using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>All texts of the game. They come from many files, which lie beside the windows and tables that use them.</summary>
internal sealed class TextTable
{
    public const string BundleName = "data/config" + AssetKinds.BundleExtension;
    public const string Path = "data/config/LanguageConfig.json";

    private readonly Dictionary<string, SourceText> texts = [];
    private readonly bool hasMistakes;

    /// <summary>Creates an empty table.</summary>
    public TextTable() { }

    /// <param name="asset">The asset with the project's settings file, which names the game's languages. Its parts are the files with the texts.</param>
    public TextTable(SourceAsset asset, Action<ContentProblem> report)
    {
        Languages = ReadLanguages(asset.File, report);
        foreach (var text in asset.AdditionalFiles.SelectMany(file => TranslationFileParser.Parse(file, report)))
        {
            hasMistakes |= text.HasReportedMistake;
            if (text.Key.Length == 0)
                continue;
            if (!texts.TryAdd(text.Key, text))
                Report(text, $"another text has the same key '{text.Key}': {texts[text.Key].File.Path}({texts[text.Key].Line})");
            else if (!text.HasReportedMistake
                && Languages.Where(language => text.WordsByLanguage.GetValueOrDefault(language, "").Length == 0).ToList() is { Count: > 0 } missing)
                Report(text, $"'{text.Key}' has no words in {string.Join(" and ", missing)}");
        }

        void Report(SourceText text, string problem) => report(new ContentProblem(text.File.Path, text.Line, problem));
    }

    /// <summary>The languages of the game, by the names of their columns.</summary>
    public IReadOnlyList<string> Languages { get; } = [];

    /// <summary>Whether there is a text with this key. If any text has mistakes, this is always true, because the key may be in the faulty lines.</summary>
    public bool MayContain(string key) => hasMistakes || texts.ContainsKey(key);

    /// <summary>Writes the texts in the format of the game's tables.</summary>
    public byte[] Serialize() => JsonSerializer.SerializeToUtf8Bytes(new
    {
        Datas = texts.Values.Select(static text => text.WordsByLanguage.Prepend(new(nameof(LangData.id), text.Key)).ToDictionary()),
    });

    private static List<string> ReadLanguages(SourceFile file, Action<ContentProblem> report)
    {
        try
        {
            if (JsonFieldSerializer.Read<ProjectSetting>(file.ReadJson().GetRawText()) is { } project && project.VerifyLangValue())
                return [.. TranslationFileParser.Languages.Where(name => project.LangLibrary.HasFlag(Enum.Parse<LocalELangLibrary>(name, ignoreCase: true)))];
            report(new ContentProblem(file.Path, 1, "its defaultLang or langLibrary is not a valid number for languages"));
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
