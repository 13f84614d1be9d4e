namespace Proj_pavik;

/// <summary>What a <see cref="TransAnim"/> changes.</summary>
public enum TransAnim_Type
{
    Pos,
    Angle,
    Scale,
    LocalPos,

    /// <summary>The position in the world, measured from the middle of the upper edge of the battle's visible area.</summary>
    TopCenter,

    BottomCenter,
}
