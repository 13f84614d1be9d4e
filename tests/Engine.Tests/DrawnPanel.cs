namespace Pavik.Engine.Tests;

/// <summary>A component that draws whatever controls a test gives it.</summary>
internal sealed class DrawnPanel : Component
{
    public Action Draw { get; set; } = static () => { };

    public static DrawnPanel Show(Action draw)
    {
        var panel = new SceneObject("panel").AddComponent<DrawnPanel>();
        panel.Draw = draw;
        return panel;
    }

    protected override void OnGui() => Draw();
}
