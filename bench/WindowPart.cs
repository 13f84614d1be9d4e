namespace Pavik.Bench;

/// <summary>Stands for the pictures and texts of a window.</summary>
public sealed class WindowPart : Component
{
    public int Number;
    public string Text = "";
    public Color Tint;
    public SceneObject? Target;
}
