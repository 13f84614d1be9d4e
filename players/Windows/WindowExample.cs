namespace Pavik.Players;

/// <summary>One way in which the game opens a window, for the gallery and for tests.</summary>
/// <param name="Player">The player whose record is loaded before the window opens.</param>
/// <param name="BeforeOpen">Runs before the window opens, for instance to begin a battle.</param>
/// <param name="AfterOpen">Runs as soon as the window has opened.</param>
/// <param name="FramesUntilShown">The number of frames until everything in the window can be seen.</param>
public sealed record WindowExample(
    Type WindowType,
    SamplePlayer Player,
    object?[] Arguments,
    Action? BeforeOpen = null,
    Action<BaseUI>? AfterOpen = null,
    int FramesUntilShown = 45)
{
    /// <summary>The window that opens this one, if it can still be seen behind it.</summary>
    public Type? BackgroundWindow { get; init; }

    public object?[] BackgroundWindowArguments { get; init; } = [];

    /// <summary>Sets up everything that has to be there before the window opens.</summary>
    public void Prepare()
    {
        Player.LoadAndDisableSaving();
        BeforeOpen?.Invoke();
    }

    public BaseUI? OpenBackgroundWindow() => BackgroundWindow is null ? null : Open(BackgroundWindow, BackgroundWindowArguments);

    public BaseUI? Open() => Open(WindowType, Arguments);

    private static BaseUI? Open(Type window, params object?[] arguments) => FerroxEntry.GetModule<UIModule>().Open(window.Namespace!, window.Name, arguments);
}
