namespace Pavik.Gallery;

/// <summary>One way in which the game opens a window.</summary>
/// <param name="Player">Whose record is loaded before.</param>
/// <param name="Given">Runs before the window opens, for instance to begin a battle.</param>
/// <param name="Then">Runs once the window is there.</param>
/// <param name="Frames">Until all of it is there.</param>
internal sealed record WindowExample(Type Window, KnownPlayer Player, object?[] Arguments, Action? Given = null, Action<BaseUI>? Then = null, int Frames = 45)
{
    /// <summary>All that comes before the window.</summary>
    public void Prepare()
    {
        Player.Load();
        Given?.Invoke();
    }

    public BaseUI? Open() => FerroxEntry.GetModule<UIModule>().Open(Window.Namespace!, Window.Name, Arguments);
}
