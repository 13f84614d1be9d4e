namespace Pavik.ContentBuilder;

/// <summary>
/// Reads the texts of a window or table: a key on a line of its own, then indented "language: words".
/// A line that is indented further goes on with the words, after a line break.
/// </summary>
internal static class TranslationFileParser
{
    public const string FileExtension = ".texts";

    /// <summary>The languages in which a text can be written, by the names of the columns in the game's table.</summary>
    public static readonly IReadOnlyList<string> Languages =
    [
        .. typeof(LangData).GetFields().Select(static column => column.Name).Where(static name => name != nameof(LangData.id)),
    ];

    private const char CommentMark = '#';

    // The game's tables write a line break as these two characters.
    private const string EscapedLineBreak = "\\n";

    public static List<SourceText> Parse(SourceFile file, Action<ContentProblem> report)
    {
        var texts = new List<SourceText>();
        var language = "";
        var indent = 0;
        var number = 0;
        foreach (var line in file.ReadText().ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            var content = line.Trim();
            if (content.Length == 0 || line[0] == CommentMark)
                continue;
            var depth = line.Length - line.TrimStart().Length;
            var (name, words) = content.Split(':', 2) is [var before, var after] ? (before, after.TrimStart()) : ("", content);
            if (depth > indent && language.Length > 0)
            {
                texts[^1].WordsByLanguage[language] += EscapedLineBreak + content;
                continue;
            }

            if (depth == 0 && !Languages.Contains(name))
            {
                texts.Add(new SourceText(file, number, content));
                language = "";
                continue;
            }

            language = name;
            indent = depth;
            if (texts.Count == 0)
                texts.Add(new SourceText(file, number, ""));
            if (!texts[^1].HasReportedMistake && FindMistake(texts[^1], name, depth) is { } mistake)
            {
                texts[^1].HasReportedMistake = true;
                report(new ContentProblem(file.Path, number, mistake));
            }

            texts[^1].WordsByLanguage[name] = words;
        }

        return texts;
    }

    private static string? FindMistake(SourceText text, string language, int depth)
    {
        if (text.Key.Length == 0)
            return "these words belong to no text; write its key above them, at the start of a line";
        if (depth == 0)
            return "words must be indented below their key";
        if (language.Length == 0)
            return "words must begin with their language and a colon, such as 'en:'";
        if (!Languages.Contains(language))
            return $"'{language}' is not a language; the languages are {string.Join(", ", Languages)}";
        return text.WordsByLanguage.ContainsKey(language) ? $"'{text.Key}' already has words in {language}" : null;
    }
}
