namespace Proj_pavik;

/// <summary>Shows the stars of a ship as a centred row of objects in the scene.</summary>
public sealed class StarsIn3D : Component
{
    private const int StarsPerKind = 5;

    public List<SpriteRenderer> Stars = [];
    public string normalStarSprite = "icon_xingxing1";
    public string highStarSprite = "icon_xingxing3";

    /// <summary>Half the distance between two stars.</summary>
    public float HalfSpacing = 0.11f;

    public float RowY = -0.782f;

    /// <param name="count">The number of stars. From 6 on, fewer stars of a higher kind are shown.</param>
    public void SetStars(int count)
    {
        var last = (count - 1) % StarsPerKind;
        for (var i = 0; i < Stars.Count; i++)
        {
            Stars[i].SceneObject.SetActive(i <= last);
            if (i > last)
                continue;
            Stars[i].SetSpriteImageAuto(count > StarsPerKind ? highStarSprite : normalStarSprite);
            Stars[i].Transform.LocalPosition = new Vector3(HalfSpacing * ((2 * i) - last), RowY, 0);
        }
    }
}
