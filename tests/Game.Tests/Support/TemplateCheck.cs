namespace Pavik.Game.Tests;

/// <summary>Finds what is wrong with a template once it is shown.</summary>
internal static class TemplateCheck
{
    private const string MissingOutlet = "请在UIOutlet中设置";
    private const string LostTrack = "that track is left out";
    private const float Tolerance = 1;

    /// <summary>The languages that the game ships.</summary>
    public static readonly ELangType[] Languages = [ELangType.ZH_CN, ELangType.EN];

    /// <summary>Outlets that code has asked for in vain, and what clips cannot move.</summary>
    public static IEnumerable<string> MissingParts(GameRun run) => run.Logged.Where(static line => line.Contains(MissingOutlet) || line.Contains(LostTrack));

    /// <summary>Texts that run over their boxes.</summary>
    public static IEnumerable<string> CutTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(RunsOver).Select(text => $"{LangModule.LangTypeStatic}: {shown.Name} has no room for '{text.Content}' in '{text.Name}'");

    private static bool RunsOver(Text text)
    {
        var box = text.RectTransform.Rect;
        var lines = text.Layout.Lines;
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        return text.Content.Length > 0
            && (widest > box.Width + Tolerance || lines[0].Top > box.Top + Tolerance || lines[^1].Top - lines[^1].Height < box.Y - Tolerance);
    }
}
