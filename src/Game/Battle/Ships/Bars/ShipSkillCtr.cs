namespace Proj_pavik;

/// <summary>Shows how far the skill of the player's ship is.</summary>
public sealed class ShipSkillCtr : Component
{
    public SceneObject? SkillChargeBg;
    public SceneObject? SkillCharge;

    /// <summary>The skill is ready.</summary>
    public SceneObject? SkillFull;
}
