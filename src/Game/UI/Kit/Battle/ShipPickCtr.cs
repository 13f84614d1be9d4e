namespace Proj_pavik;

/// <summary>Words that rise where something was picked up.</summary>
public sealed class ShipPickCtr : Component
{
    /// <summary>The part that moves.</summary>
    public SceneObject? Go;

    public TextMesh? Txt_Skill;

    public void ShowMsg(string text) { }
}
