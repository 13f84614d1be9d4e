namespace Ferrox;

/// <summary>The words of a question: the first line asks, and those below it say what follows.</summary>
public static class Question
{
    /// <summary>Sets the first line apart where others follow.</summary>
    public static string Arrange(string words)
        => words.Split('\n', 2) is [var asked, var rest] ? $"<size=72><b>{asked}</b></size><size=20>\n\n</size>{rest}" : words;
}
