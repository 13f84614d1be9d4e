namespace VexaSDK;

/// <summary>A panel of a window on which the platform can show an advertisement. The panel's own picture and the line below it make room for the advertisement.</summary>
/// <param name="Scene">The number with which the platform knows this place.</param>
/// <param name="Show">Shows or hides four parts: the picture, its mask, the line below, and the panel's own content.</param>
internal sealed record FeedPanel(int Scene, RectTransform Root, RectTransform Picture, RectTransform Footer, SceneObject? Snowflake, Action<bool, bool, bool, bool> Show)
{
    private const string PictureName = "PictureRect";
    private const string FooterName = "FooterRect";
    private const string MaskName = "PictureMask";
    private const string SnowflakeName = "SnowflakeImg";

    /// <summary>Finds the panel's parts by their place in it. The panel's own content is the text on the picture.</summary>
    public static FeedPanel ByPlace(RectTransform root, int scene)
    {
        var (picture, footer) = (root.Find(PictureName)!.GetComponent<Image>()!, root.Find(FooterName)!.GetComponent<Image>()!);
        var mask = picture.Transform.Find(MaskName)?.SceneObject ?? MakeMask(picture.Transform);
        var words = picture.GetComponentInChildren<Text>(includeInactive: true);
        return new FeedPanel(scene, root, picture.RectTransform, footer.RectTransform, root.Find(SnowflakeName)?.SceneObject, (hasPicture, hasMask, hasFooter, hasOwn) =>
        {
            (picture.Enabled, footer.Enabled) = (hasPicture, hasFooter);
            mask.SetActive(hasMask);
            words?.SetAlpha(hasOwn ? 1 : 0);
        });
    }

    /// <summary>Finds the panel's parts by the names of their outlets. The outlet of the panel's own content is "afterAd".</summary>
    public static FeedPanel ByOutlets(RectTransform root, int scene)
    {
        var parts = new OutletObjects(root.SceneObject);
        var (picture, footer, mask, own) = (parts.GetGameObject(PictureName)!, parts.GetGameObject(FooterName)!, parts.GetGameObject(MaskName)!, parts.GetGameObject("afterAd")!);
        return new FeedPanel(scene, root, picture.RectTransform, footer.RectTransform, parts.GetGameObject(SnowflakeName), (hasPicture, hasMask, hasFooter, hasOwn) =>
        {
            picture.SetActive(hasPicture);
            mask.SetActive(hasMask);
            footer.SetActive(hasFooter);
            own.SetActive(hasOwn);
        });
    }

    /// <summary>Shows the panel as it looks without an advertisement.</summary>
    public void ShowOwnLook() => Show(true, false, false, false);

    private static SceneObject MakeMask(Transform picture)
    {
        var mask = new SceneObject(MaskName, picture, hasRect: true);
        mask.AddComponent<Image>();
        (mask.RectTransform.AnchorMin, mask.RectTransform.AnchorMax, mask.RectTransform.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        return mask;
    }
}
