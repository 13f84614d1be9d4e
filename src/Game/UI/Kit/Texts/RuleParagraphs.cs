namespace Proj_pavik;

/// <summary>How something works, one paragraph below the other.</summary>
public sealed class RuleParagraphs : Component
{
    /// <summary>The text whose lines are the paragraphs, for windows that always tell the same.</summary>
    public string Key = "";

    private Cells<Text>? lines;

    /// <summary>The lines of a text in the player's language.</summary>
    public static List<string> Read(string key) => [.. LangText.GetText(key).Split('\n')];

    public void Show(IEnumerable<string> paragraphs)
        => (lines ??= new Cells<Text>(SceneObject)).Show(paragraphs, static (line, words) => line.Content = words);

    protected override void OnCreated()
    {
        if (Key.Length > 0)
            Show(Read(Key));
    }
}
