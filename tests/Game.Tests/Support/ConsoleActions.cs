namespace Pavik.Game.Tests;

/// <summary>Helps tests to use the developers' console as a person does.</summary>
internal static class ConsoleActions
{
    private const int MaxScrollSteps = 100;

    private static readonly Vector2 WindowCenter = new(Screen.Width / 2, Screen.Height / 2);

    private static IReadOnlyList<GuiNode> VisibleNodes => Runtime.Current.GuiSystem.VisibleNodes;

    private static IEnumerable<GuiControl> VisibleControls
        => VisibleNodes.OfType<GuiControl>().Where(static control => control.Contains(control.ScreenArea.Center));

    private static IEnumerable<GuiControl> VisibleButtons => VisibleControls.Where(static control => control.BlocksPointers);

    /// <summary>Clicks on the innermost button with this text in it or as its hint, or else on the text itself, and scrolls to it if needed.</summary>
    public static void PressPanelButton(this GameRun run, string text)
    {
        if (!run.ScrollUntil(() => FindControl(text) is not null, -1) && !run.ScrollUntil(() => FindControl(text) is not null, 1))
            throw new InvalidOperationException($"No panel has a button '{text}'.");
        run.Click(FindControl(text)!);
    }

    /// <summary>Replaces the content of the text field.</summary>
    public static void TypeOnPanel(this GameRun run, string text)
    {
        run.Click(VisibleNodes.OfType<GuiTextField>().First());
        run.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Left Ctrl"));
        run.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "A"));
        run.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: "A"), new InputEvent(InputKind.KeyUp, Text: "Left Ctrl"));
        run.RunFrames(1, new InputEvent(InputKind.Text, Text: text));
    }

    /// <summary>All texts that can be seen now.</summary>
    public static List<string> ReadPanelTexts() => [.. VisibleControls.Select(GetTextOrHint)];

    /// <summary>The texts of all buttons, from the top to the end of what can be scrolled.</summary>
    public static List<string> ReadPanelButtonTexts(this GameRun run)
    {
        var texts = new HashSet<string>();
        run.ScrollUntil(static () => false, 1);
        run.ScrollUntil(() =>
        {
            texts.UnionWith(VisibleButtons.Select(GetTextOrHint));
            return false;
        }, -1);
        return [.. texts];
    }

    private static GuiControl? FindControl(string text)
    {
        return VisibleButtons.LastOrDefault(MatchesText) ?? VisibleControls.LastOrDefault(MatchesText);

        bool MatchesText(GuiControl control) => GetTextOrHint(control).Contains(text) || control.Tooltip == text;
    }

    // A button with only an icon has a hint, which appears when the mouse rests on it.
    private static string GetTextOrHint(GuiControl control) => control.Content.Text is { Length: > 0 } text ? text : control.Tooltip;

    private static void Click(this GameRun run, GuiNode node)
    {
        run.RunFrames(1, new InputEvent(InputKind.PointerDown, node.ScreenArea.Center with { Y = Screen.Height - node.ScreenArea.Center.Y }));
        run.RunFrames(1, new InputEvent(InputKind.PointerUp));
        // Waits, because new controls need a frame to find their size.
        run.RunFrames(2);
    }

    private static bool ScrollUntil(this GameRun run, Func<bool> isReached, float wheel)
    {
        run.RunFrames(1, new InputEvent(InputKind.PointerMove, WindowCenter));
        for (var turn = 0; turn < MaxScrollSteps; turn++)
        {
            if (isReached())
                return true;
            run.RunFrames(1, new InputEvent(InputKind.Wheel, new Vector2(0, wheel)));
        }

        return isReached();
    }
}
