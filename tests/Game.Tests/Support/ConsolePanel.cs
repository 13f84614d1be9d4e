namespace Pavik.Game.Tests;

/// <summary>Shows one window of the developers' console over the whole screen.</summary>
internal sealed class ConsolePanel : Component
{
    private IDebuggerWindow? window;

    public static void Show(IDebuggerWindow window) => new SceneObject("panel").AddComponent<ConsolePanel>().window = window;

    protected internal override void OnGui()
    {
        using (Gui.Window(0, new Rect(0, 0, Screen.Width, Screen.Height), ""))
            window?.OnDraw();
    }
}
