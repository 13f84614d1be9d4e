namespace Pavik.Game.Tests;

/// <summary>Helps tests to use the developers' console as a person does.</summary>
internal static class ConsoleHands
{
    private const int MostTurns = 100;

    private static readonly Vector2 MiddleOfWindow = new(Screen.Width / 2, Screen.Height / 2);

    private static IReadOnlyList<GuiNode> Shown => Runtime.Current.Gui.Visible;

    private static IEnumerable<GuiControl> Controls => Shown.OfType<GuiControl>().Where(static control => control.Contains(control.Shown.Center));

    private static IEnumerable<GuiControl> Buttons => Controls.Where(static control => control.BlocksPointers);

    /// <summary>Clicks on the innermost button with this text in it or as its hint, or else on the text itself, and scrolls to it if needed.</summary>
    public static void PressPanel(this GameRun run, string text)
    {
        if (!run.Scroll(() => Find(text) is not null, -1) && !run.Scroll(() => Find(text) is not null, 1))
            throw new InvalidOperationException($"No panel has a button '{text}'.");
        run.Click(Find(text)!);
    }

    /// <summary>Replaces the content of the text field.</summary>
    public static void TypeOnPanel(this GameRun run, string text)
    {
        run.Click(Shown.OfType<GuiTextField>().First());
        run.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Left Ctrl"));
        run.Frame(1, new InputEvent(InputKind.KeyDown, Text: "A"));
        run.Frame(1, new InputEvent(InputKind.KeyUp, Text: "A"), new InputEvent(InputKind.KeyUp, Text: "Left Ctrl"));
        run.Frame(1, new InputEvent(InputKind.Text, Text: text));
    }

    /// <summary>All texts that can be seen now.</summary>
    public static List<string> ReadPanel() => [.. Controls.Select(TextOf)];

    /// <summary>The texts of all buttons, from the top to the end of what can be scrolled.</summary>
    public static List<string> ReadPanelButtons(this GameRun run)
    {
        var texts = new HashSet<string>();
        run.Scroll(static () => false, 1);
        run.Scroll(() =>
        {
            texts.UnionWith(Buttons.Select(TextOf));
            return false;
        }, -1);
        return [.. texts];
    }

    private static GuiControl? Find(string text)
    {
        return Buttons.LastOrDefault(IsIt) ?? Controls.LastOrDefault(IsIt);

        bool IsIt(GuiControl control) => TextOf(control).Contains(text) || control.Hint == text;
    }

    // A button with only an icon has a hint, which appears when the mouse rests on it.
    private static string TextOf(GuiControl control) => control.Content.Text is { Length: > 0 } text ? text : control.Hint;

    private static void Click(this GameRun run, GuiNode node)
    {
        run.Frame(1, new InputEvent(InputKind.Down, node.Shown.Center with { Y = Screen.Height - node.Shown.Center.Y }));
        run.Frame(1, new InputEvent(InputKind.Up));
        // Waits, because new controls need a frame to find their size.
        run.Frame(2);
    }

    private static bool Scroll(this GameRun run, Func<bool> isReached, float wheel)
    {
        run.Frame(1, new InputEvent(InputKind.Move, MiddleOfWindow));
        for (var turn = 0; turn < MostTurns; turn++)
        {
            if (isReached())
                return true;
            run.Frame(1, new InputEvent(InputKind.Wheel, new Vector2(0, wheel)));
        }

        return isReached();
    }
}
