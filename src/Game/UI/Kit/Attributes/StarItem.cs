namespace Proj_pavik;

/// <summary>
/// A row of stars, or of the ticks of a military rank.
/// Ships and wingmen have up to ten stars but five images: from the sixth star on, stars of a second kind replace the first ones.
/// </summary>
public sealed class StarItem : Component
{
    private const int StarsPerKind = 5;
    private const int MilitaryTickCount = 20;
    private const string UnlitSpriteName = "zhanji_xingxing0";

    private List<Image>? images;

    private List<Image> Images => images ??= SceneObject.GetComponentsInChildren<Image>(includeInactive: true);

    /// <summary>Shows the stars of a ship or wingman, from 1 to 10, and hides the images that aren't needed.</summary>
    public void SetStar(int star)
    {
        var count = GetStarCountOfKind(star);
        for (var i = 0; i < Images.Count; i++)
        {
            Images[i].SceneObject.SetActive(i < count);
            if (i < count)
                Images[i].SetSpriteAuto(StrConst.GetShipStarByStar(star));
        }
    }

    /// <param name="count">The number of lit stars.</param>
    /// <param name="suffix">The end of the name of the sprite for lit stars.</param>
    public void SetStar(int count, int total, string suffix, byte alpha) => Show(0, count, total, $"icon_xingxing{suffix}", UnlitSpriteName, alpha);

    /// <summary>Shows the stars of a ship or wingman, from 1 to 10, and an unlit star in each place that is left.</summary>
    public void SetStarWithUnActive(int star)
        => Show(0, GetStarCountOfKind(star), Images.Count, StrConst.GetShipStarByStar(star), UnlitSpriteName, byte.MaxValue);

    /// <summary>Shows the ticks of a military rank, centred in their row.</summary>
    public void SetMilitaryLv(int lit, int total, byte alpha) => Show((MilitaryTickCount - total) / 2, lit, total, "icon_kedu2", "icon_kedu1", alpha);

    /// <summary>
    /// Shows the stars of a pilot: up to 15 with five images.
    /// From the sixth star on, each new one replaces a star of the first kind, from the eleventh on, one of the second kind.
    /// </summary>
    public void SetPilotStar(int star)
    {
        var kind = (star - 1) / StarsPerKind + 1;
        var reached = star - (kind - 1) * StarsPerKind;
        for (var i = 0; i < Images.Count; i++)
        {
            var shownKind = i < reached ? kind : kind - 1;
            Images[i].SetSpriteAuto(shownKind > 0 ? $"icon_xingxing{shownKind}" : UnlitSpriteName);
            Images[i].Color = shownKind > 0 ? Color.White : ColorConst.Star2;
        }
    }

    /// <summary>Returns the image of the last lit tick.</summary>
    public Image? GetLastLitMilitaryTick(int lit, int total) => GetStarByIndex((MilitaryTickCount - total) / 2 + lit - 1);

    public Image? GetStarByIndex(int index) => index < Images.Count ? Images[index] : null;

    private static int GetStarCountOfKind(int star) => star is >= 1 and <= StarsPerKind ? star : star - StarsPerKind;

    private void Show(int first, int lit, int total, string litSprite, string unlitSprite, byte alpha)
    {
        for (var i = 0; i < Images.Count; i++)
        {
            var place = i - first;
            Images[i].SceneObject.SetActive(place >= 0 && place < total);
            if (place < 0 || place >= total)
                continue;
            Images[i].SetSpriteAuto(place < lit ? litSprite : unlitSprite);
            Images[i].Color = place < lit ? Color.FromBytes(byte.MaxValue, byte.MaxValue, byte.MaxValue, alpha) : ColorConst.Star2;
        }
    }
}
