namespace Ferrox;

/// <summary>Formats the text of a question to the player. Its first line is the question, and the lines below explain the consequences.</summary>
public static class QuestionFormatter
{
    /// <summary>If the text has more than one line, shows the first one in large, bold letters with a space below.</summary>
    public static string Format(string words)
        => words.Split('\n', 2) is [var asked, var rest] ? $"<size=72><b>{asked}</b></size><size=20>\n\n</size>{rest}" : words;
}
