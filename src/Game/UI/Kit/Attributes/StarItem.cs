namespace Proj_pavik;

/// <summary>A row of images that are stars, or the ticks of a military rank. Ships and wingmen have two kinds of five stars: the second replaces the first.</summary>
public sealed class StarItem : Component
{
    private const int StarsOfAKind = 5;
    private const int Ticks = 20;
    private const string Unlit = "zhanji_xingxing0";

    private List<Image>? images;

    private List<Image> Images => images ??= SceneObject.GetComponentsInChildren<Image>(includeInactive: true);

    /// <summary>Shows as many as the star has of its kind.</summary>
    public void SetStar(int star)
    {
        var count = CountOfKind(star);
        for (var i = 0; i < Images.Count; i++)
        {
            Images[i].SceneObject.SetActive(i < count);
            if (i < count)
                Images[i].SetSpriteAuto(StrConst.GetShipStarByStar(star));
        }
    }

    /// <param name="count">Those that are lit.</param>
    /// <param name="suffix">Of the sprite for them.</param>
    public void SetStar(int count, int total, string suffix, byte alpha) => Show(0, count, total, $"icon_xingxing{suffix}", Unlit, alpha);

    /// <summary>As <see cref="SetStar(int)"/>, and the others stay as places.</summary>
    public void SetStarWithUnActive(int star) => Show(0, CountOfKind(star), Images.Count, StrConst.GetShipStarByStar(star), Unlit, byte.MaxValue);

    /// <summary>The ticks stand in the middle of their row.</summary>
    public void SetMilitaryLv(int lit, int total, byte alpha) => Show((Ticks - total) / 2, lit, total, "icon_kedu2", "icon_kedu1", alpha);

    /// <summary>Pilots have three kinds of five stars. Where the kind is not reached yet, the one before it stays.</summary>
    public void SetPilotStar(int star)
    {
        var kind = (star - 1) / StarsOfAKind + 1;
        var reached = star - (kind - 1) * StarsOfAKind;
        for (var i = 0; i < Images.Count; i++)
        {
            var shownKind = i < reached ? kind : kind - 1;
            Images[i].SetSpriteAuto(shownKind > 0 ? $"icon_xingxing{shownKind}" : Unlit);
            Images[i].Color = shownKind > 0 ? Color.White : ColorConst.Star2;
        }
    }

    /// <summary>The last of so many that are lit.</summary>
    public Image? GetMilitaryTick(int lit, int total) => GetStarByIndex((Ticks - total) / 2 + lit - 1);

    public Image? GetStarByIndex(int index) => index < Images.Count ? Images[index] : null;

    private static int CountOfKind(int star) => star is >= 1 and <= StarsOfAKind ? star : star - StarsOfAKind;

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
