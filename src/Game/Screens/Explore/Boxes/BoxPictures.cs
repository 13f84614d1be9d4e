namespace Proj_pavik;

/// <summary>How treasure boxes look.</summary>
internal static class BoxPictures
{
    /// <summary>The box itself.</summary>
    public static void ShowBox(this Image picture, ExploreBox box)
    {
        if (STRItemDictionary.GetParam(box.boxKey) is { } item)
            picture.SetSpriteAuto(item.Sprite);
    }

    /// <summary>What it stands on; none for a place without a box.</summary>
    public static void ShowGround(this Image picture, ExploreBox? box) => picture.SetSpriteAuto(box?.type switch
    {
        2 => "di_baoxiang_zuanshi",
        3 => "di_baoxiang_huangjin",
        _ => "di_baoxiang",
    });
}
