using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Finds what is wrong with a template once it is shown.</summary>
internal static class TemplateCheck
{
    private const string LostTrack = "that track is left out";
    private const float Tolerance = 1;

    // On a desktop the game is often shown at half its size.
    private const float SmallestType = 30;
    private const float SmallestTarget = 88;

    /// <summary>The languages that the game ships.</summary>
    public static readonly ELangType[] Languages = [ELangType.ZH_CN, ELangType.EN];

    /// <summary>What the log tells since it was cleared: errors, such as outlets that code has asked for in vain, and what clips cannot move.</summary>
    public static IEnumerable<string> LoggedFaults(GameRun run) => run.Errors.Concat(run.Logged.Where(static line => line.Contains(LostTrack)));

    /// <summary>Buttons that could be used, but are covered or off the screen. Those of a list may wait where it can be pulled to.</summary>
    public static IEnumerable<string> BuriedButtons(SceneObject shown)
        => shown.GetComponentsInChildren<Button>().Where(static button => button.IsUsable && Finger.FindPlace(button.SceneObject) is null && !Finger.CanPullIntoView(button.Transform))
            .Select(button => $"{shown.Name} has a button that no finger reaches: '{button.Name}'");

    /// <summary>Texts that run over their boxes.</summary>
    public static IEnumerable<string> CutTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(RunsOver).Select(text => $"{LangModule.LangTypeStatic}: {shown.Name} has no room for '{text.Content}' in '{text.Name}'");

    /// <summary>Texts that many players could not read, whoever has shrunk them.</summary>
    public static IEnumerable<string> SmallTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(static text => text.Content.Length > 0 && ShownSize(text) < SmallestType - 0.01f)
            .Select(text => $"{LangModule.LangTypeStatic}: {shown.Name} shows '{text.Content}' in '{text.Name}' no larger than {ShownSize(text):0.#}");

    /// <summary>What a finger misses: anything to press, with all that belongs to it.</summary>
    public static IEnumerable<string> SmallTargets(SceneObject shown)
        => shown.GetComponentsInChildren<Graphic>().Where(static graphic => graphic.IsPointerTarget).GroupBy(static graphic => EventKinds.Click.FindHandler(graphic.SceneObject))
            .Where(static target => target.Key is not null && target.Max(ShortSide) < SmallestTarget - 0.01f)
            .Select(target => $"{shown.Name} has something to press that is only {target.Max(ShortSide):0.#} wide or high: '{target.Key!.Name}'");

    /// <summary>What is pressed and not heard. A press beside a window closes it, which has a sound of its own.</summary>
    public static IEnumerable<string> MuteButtons(SceneObject shown)
        => shown.GetComponentsInChildren<Selectable>()
            .Where(control => control is Button or Toggle && control.IsUsable && control.GetComponent<ButtonSink>() is null && !Fills(shown.RectTransform, control.SceneObject.RectTransform))
            .Select(control => $"{shown.Name} has something to press that makes no sound: '{control.Name}'");

    private static bool Fills(RectTransform window, RectTransform part) => part.Rect.Width >= window.Rect.Width && part.Rect.Height >= window.Rect.Height;

    private static float ShownSize(Text text) => text.Layout.FontSize * text.Transform.WorldScale.Y;

    private static float ShortSide(Graphic graphic)
    {
        var (size, scale) = (graphic.RectTransform.Rect.Size, graphic.Transform.WorldScale);
        return Math.Min(size.X * MathF.Abs(scale.X), size.Y * MathF.Abs(scale.Y));
    }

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
