namespace Proj_pavik;

/// <summary>Shows the rules of a feature, one paragraph below the other.</summary>
public sealed class RuleParagraphsView : Component
{
    /// <summary>The key of a text whose lines are shown as paragraphs; for windows in which the rules are always the same.</summary>
    public string Key = "";

    private Cells<Text>? paragraphCells;

    /// <summary>Returns the lines of a text in the player's language.</summary>
    public static List<string> GetParagraphs(string key) => [.. LangText.GetText(key).Split('\n')];

    public void Show(IEnumerable<string> paragraphs)
        => (paragraphCells ??= new Cells<Text>(SceneObject)).Show(paragraphs, static (line, words) => line.Content = words);

    protected override void OnCreated()
    {
        if (Key.Length > 0)
            Show(GetParagraphs(Key));
    }
}
