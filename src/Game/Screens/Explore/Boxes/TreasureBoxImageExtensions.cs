namespace Proj_pavik;

/// <summary>Shows the pictures of treasure boxes.</summary>
internal static class TreasureBoxImageExtensions
{
    /// <summary>Shows the box itself in this picture.</summary>
    public static void ShowBox(this Image picture, ExploreBox box)
    {
        if (STRItemDictionary.GetParam(box.boxKey) is { } item)
            picture.SetSpriteAuto(item.Sprite);
    }

    /// <summary>Shows the ground that the box stands on. For a place without a box, the argument is null.</summary>
    public static void ShowBoxBackground(this Image picture, ExploreBox? box) => picture.SetSpriteAuto(box?.type switch
    {
        2 => "di_baoxiang_zuanshi",
        3 => "di_baoxiang_huangjin",
        _ => "di_baoxiang",
    });
}
