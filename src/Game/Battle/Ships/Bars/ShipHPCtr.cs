namespace Proj_pavik;

/// <summary>A ship's health bar.</summary>
public sealed class ShipHPCtr : Component
{
    public SceneObject? HP;

    /// <summary>Follows the bar more slowly.</summary>
    public SceneObject? HP_A;

    public TextMesh? HP_Text;

    public void OnHPPrecentChange(float percent) { }
}
