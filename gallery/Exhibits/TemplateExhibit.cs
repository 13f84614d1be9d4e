namespace Pavik.Gallery;

/// <summary>Shows a single template.</summary>
/// <param name="bundle">The bundle that holds the template.</param>
internal sealed class TemplateExhibit(string bundle, string name) : Exhibit(GetSourceFolder(bundle), name)
{
    private const int FramesUntilShown = 10;
    private const int FramesUntilArrived = 45;
    private const float Padding = 40;
    private const int FramesPerSecond = 60;

    /// <summary>Lists the templates of a bundle. The list is empty if the bundle can't be read.</summary>
    public static IEnumerable<TemplateExhibit> AllInBundle(string bundle)
        => Bundle.Open(bundle) is { } opened ? opened.AssetNames.Select(name => new TemplateExhibit(bundle, name)) : [];

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        var template = Bundle.Open(bundle)!.Load<SceneObject>(Name)!;
        var parts = template.GetComponentsInChildren<Component>();
        // A template with its own camera gets no pictures here, because it is shown in the pictures of the window that it stands behind.
        if (!parts.Exists(static part => part is Renderer or Graphic) || parts.Exists(static part => part is Camera))
            return [];
        return template.Transform is RectTransform ? TakeInterfacePictures(studio, template) : TakeScenePictures(studio, template);
    }

    private IEnumerable<Picture> TakeInterfacePictures(Studio studio, SceneObject template)
    {
        var isOnlyOne = !Languages.DependsOnLanguage(template);
        foreach (var language in Languages.Shipped.Take(isOnlyOne ? 1 : int.MaxValue))
        {
            Languages.Choose(language);
            var shown = template.Clone(FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIWindow)));
            studio.RunFrames(shown.GetComponent<Proj_pavik.KitWindowAnimation>() is null ? FramesUntilShown : FramesUntilArrived);
            yield return new Picture(Name, isOnlyOne ? "" : $"{language}", studio.TakePicture(GetScreenArea(shown.RectTransform)));
            shown.DestroyNow();
        }
    }

    // The part of the screen that the object covers, with a margin around it.
    private static Rect GetScreenArea(RectTransform shown)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        shown.GetWorldCorners(corners);
        var camera = FerroxEntry.GetModule<UIModule>().UICamera!;
        var (low, high) = (camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
        return new Rect(low.X - Padding, low.Y - Padding, high.X - low.X + 2 * Padding, high.Y - low.Y + 2 * Padding);
    }

    private IEnumerable<Picture> TakeScenePictures(Studio studio, SceneObject template)
    {
        var scene = new TemplateScene(studio);
        var appearance = scene.PlanCapture(template);
        return scene.TakePictures(template, appearance).Zip(appearance.CaptureFrameNumbers,
            (picture, moment) => new Picture(Name, appearance.CaptureFrameNumbers.Count > 1 ? $"{moment / (float)FramesPerSecond:0.0} s" : "", picture));
    }
}
