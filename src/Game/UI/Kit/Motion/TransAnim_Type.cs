namespace Proj_pavik;

/// <summary>What a <see cref="TransAnim"/> changes.</summary>
public enum TransAnim_Type
{
    Pos,
    Angle,
    Scale,
    LocalPos,

    /// <summary>The place in the world, measured from the middle of the battle view's upper edge.</summary>
    TopCenter,

    BottomCenter,
}
