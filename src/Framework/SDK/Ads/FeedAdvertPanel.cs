namespace VexaSDK;

/// <summary>A panel of a window on which the platform can show an advertisement: a picture, and a line below it.</summary>
/// <param name="SceneId">The number with which the platform knows this place.</param>
/// <param name="SetVisibleParts">Shows or hides four parts: the picture, its mask, the line below, and the panel's own content.</param>
internal sealed record FeedAdvertPanel(
    int SceneId, RectTransform Root, RectTransform Picture, RectTransform Footer, SceneObject? Snowflake, FeedAdvertPanel.VisiblePartsHandler SetVisibleParts)
{
    private const string PictureName = "PictureRect";
    private const string FooterName = "FooterRect";
    private const string MaskName = "PictureMask";
    private const string SnowflakeName = "SnowflakeImg";

    public delegate void VisiblePartsHandler(bool hasPicture, bool hasMask, bool hasFooter, bool hasOwnContent);

    /// <summary>Finds the panel's parts by their place in it. The panel's own content is the text on the picture.</summary>
    public static FeedAdvertPanel FromHierarchy(RectTransform root, int scene)
    {
        var picture = root.Find(PictureName)!.GetComponent<Image>()!;
        var footer = root.Find(FooterName)!.GetComponent<Image>()!;
        var mask = picture.Transform.Find(MaskName)?.SceneObject ?? CreateMask(picture.Transform);
        var words = picture.GetComponentInChildren<Text>(includeInactive: true);
        return new FeedAdvertPanel(scene, root, picture.RectTransform, footer.RectTransform, root.Find(SnowflakeName)?.SceneObject, SetPartVisibility);

        void SetPartVisibility(bool hasPicture, bool hasMask, bool hasFooter, bool hasOwn)
        {
            picture.Enabled = hasPicture;
            footer.Enabled = hasFooter;
            mask.SetActive(hasMask);
            words?.SetAlpha(hasOwn ? 1 : 0);
        }
    }

    /// <summary>Finds the panel's parts by the names of their outlets. The outlet of the panel's own content is "afterAd".</summary>
    public static FeedAdvertPanel FromOutlets(RectTransform root, int scene)
    {
        var parts = new OutletObjects(root.SceneObject);
        var picture = parts.GetGameObject(PictureName)!;
        var footer = parts.GetGameObject(FooterName)!;
        var mask = parts.GetGameObject(MaskName)!;
        var own = parts.GetGameObject("afterAd")!;
        return new FeedAdvertPanel(scene, root, picture.RectTransform, footer.RectTransform, parts.GetGameObject(SnowflakeName), SetPartVisibility);

        void SetPartVisibility(bool hasPicture, bool hasMask, bool hasFooter, bool hasOwn)
        {
            picture.SetActive(hasPicture);
            mask.SetActive(hasMask);
            footer.SetActive(hasFooter);
            own.SetActive(hasOwn);
        }
    }

    /// <summary>Shows the panel as it looks without an advertisement.</summary>
    public void ShowWithoutAdvert() => SetVisibleParts(hasPicture: true, hasMask: false, hasFooter: false, hasOwnContent: false);

    private static SceneObject CreateMask(Transform picture)
    {
        var mask = new SceneObject(MaskName, picture, hasRect: true);
        mask.AddComponent<Image>();
        mask.RectTransform.AnchorMin = Vector2.Zero;
        mask.RectTransform.AnchorMax = Vector2.One;
        mask.RectTransform.SizeDelta = Vector2.Zero;
        return mask;
    }
}
