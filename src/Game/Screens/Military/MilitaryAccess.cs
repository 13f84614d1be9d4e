namespace Proj_pavik;

/// <summary>Says how to get on from a rank, where there is something to say.</summary>
internal static class MilitaryAccess
{
    /// <param name="keys">Of texts, joined by "|"; a line for each.</param>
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
