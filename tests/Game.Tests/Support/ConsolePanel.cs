namespace Pavik.Game.Tests;

/// <summary>Shows a single window of the developers' console, usually over the whole screen.</summary>
internal sealed class ConsolePanel : Component
{
    private IDebuggerWindow? window;
    private Rect area;

    public static void Show(IDebuggerWindow window, Rect? area = null)
    {
        var panel = new SceneObject("panel").AddComponent<ConsolePanel>();
        (panel.window, panel.area) = (window, area ?? new Rect(0, 0, Screen.Width, Screen.Height));
    }

    protected internal override void OnGui()
    {
        using (Gui.BeginWindow(0, area, ""))
            window?.OnDraw();
    }
}
