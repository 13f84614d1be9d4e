namespace Proj_pavik;

/// <summary>The sign of a suit's type in the corner of a piece, on a ground where it can be seen.</summary>
internal static class SuitMark
{
    /// <param name="suit">None hides the sign.</param>
    public static void Show(SuitProp? suit, SceneObject ground, Image mark)
    {
        ground.SetActive(suit is not null);
        mark.SceneObject.SetActive(suit is not null);
        if (suit is not null)
            mark.SetSpriteAuto($"liupai_{suit.equipType}");
    }
}
