namespace Proj_pavik;

/// <summary>Shows the notes on how to reach the next military rank, if there are any.</summary>
internal static class MilitaryRankRequirementsView
{
    /// <param name="keys">The keys of the texts, separated by "|". Each text gets a line of its own.</param>
    public static void Show(string keys, SceneObject place, params ReadOnlySpan<Text> lines)
    {
        var texts = keys.Split('|', StringSplitOptions.RemoveEmptyEntries);
        place.SetActive(texts.Length > 0);
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i].SceneObject.SetActive(i < texts.Length);
            lines[i].Content = i < texts.Length ? LangText.GetText(texts[i]) : "";
        }
    }
}
