namespace Pavik.Players;

/// <summary>One way in which the game opens a window.</summary>
/// <param name="Player">Whose record is loaded before.</param>
/// <param name="Given">Runs before the window opens, for instance to begin a battle.</param>
/// <param name="Then">Runs once the window is there.</param>
/// <param name="Frames">Until all of it is there.</param>
public sealed record WindowExample(Type Window, KnownPlayer Player, object?[] Arguments, Action? Given = null, Action<BaseUI>? Then = null, int Frames = 45)
{
    /// <summary>The window that it is opened from, where that stays in sight.</summary>
    public Type? Behind { get; init; }

    public object?[] ArgumentsBehind { get; init; } = [];

    /// <summary>All that comes before the window.</summary>
    public void Prepare()
    {
        Player.Load();
        Given?.Invoke();
    }

    public BaseUI? OpenBehind() => Behind is null ? null : Open(Behind, ArgumentsBehind);

    public BaseUI? Open() => Open(Window, Arguments);

    private static BaseUI? Open(Type window, params object?[] arguments) => FerroxEntry.GetModule<UIModule>().Open(window.Namespace!, window.Name, arguments);
}
