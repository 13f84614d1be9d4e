namespace Pavik.Gallery;

/// <summary>One way in which the game opens a window.</summary>
/// <param name="Given">Runs before, for instance to give the player something.</param>
/// <param name="Then">Runs once the window is there.</param>
internal sealed record WindowExample(Type Window, object?[] Arguments, Action? Given = null, Action<BaseUI>? Then = null)
{
    public BaseUI? Open()
    {
        Given?.Invoke();
        return FerroxEntry.GetModule<UIModule>().Open(Window.Namespace!, Window.Name, Arguments);
    }
}
