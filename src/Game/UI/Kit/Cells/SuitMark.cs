namespace Proj_pavik;

/// <summary>Shows the sign of a suit (set) in the corner of a piece of equipment.</summary>
internal static class SuitMark
{
    /// <param name="suit">The suit; null hides the sign.</param>
    public static void ShowOrHide(SuitProp? suit, SceneObject ground, Image mark)
    {
        ground.SetActive(suit is not null);
        mark.SceneObject.SetActive(suit is not null);
        if (suit is not null)
            mark.SetSpriteAuto($"liupai_{suit.equipType}");
    }
}
