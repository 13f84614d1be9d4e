namespace Pavik.ContentBuilder;

/// <summary>
/// Reads the texts of a window or table: a key on a line of its own, then indented "language: words".
/// A line that is indented further goes on with the words, after a line break.
/// </summary>
internal static class TextFile
{
    public const string Ending = ".texts";

    private const char Comment = '#';

    // The game's texts have their line breaks written out.
    private const string LineBreak = "\\n";

    /// <summary>The languages that a text can come in, as the game's table names them.</summary>
    public static readonly IReadOnlyList<string> Languages = [.. typeof(LangData).GetFields().Select(static column => column.Name).Where(static name => name != nameof(LangData.id))];

    public static List<SourceText> Read(SourceFile file, Action<ContentProblem> report)
    {
        var texts = new List<SourceText>();
        var words = new Dictionary<string, string>();
        string? language = null;
        var indent = 0;
        var number = 0;
        foreach (var line in file.ReadText().ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            var content = line.Trim();
            var depth = line.Length - line.TrimStart().Length;
            if (content.Length == 0 || line[0] == Comment)
                continue;
            if (depth == 0)
            {
                texts.Add(new SourceText(file, number, content, words = []));
                language = null;
            }
            else if (language is not null && depth > indent)
            {
                words[language] += LineBreak + content;
            }
            else if (texts.Count == 0)
            {
                Report("this belongs to no text; a key stands before it, at the start of a line");
            }
            else
            {
                var (name, rest) = content.Split(':', 2) is [var before, var after] ? (before, after.TrimStart()) : (content, "");
                (language, indent) = (name, depth);
                if (!Languages.Contains(name))
                    Report($"'{name}' is no language; there are {string.Join(", ", Languages)}");
                else if (words.ContainsKey(name))
                    Report($"'{texts[^1].Key}' has its words in {name} already");
                words[name] = rest;
            }
        }

        return texts;

        void Report(string text) => report(new ContentProblem(file.Path, number, text));
    }
}
