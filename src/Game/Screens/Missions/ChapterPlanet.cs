namespace Proj_pavik;

/// <summary>Shows the planet of a chapter, as large as its own rectangle. It is loaded while it is shown.</summary>
public sealed class ChapterPlanet : Component
{
    // Of the globe in its template.
    private const float Diameter = 1.578f;

    /// <summary>Around the planet.</summary>
    public SpriteRenderer Air = null!;

    private CanvasGroup? page;
    private Chapter? shown;
    private AssetHandle? loaded;
    private Planet? planet;

    public void Show(Chapter chapter)
    {
        if (shown == chapter)
            return;
        Clear();
        shown = chapter;
        loaded = GameContent.LoadTemplate($"Prefabs/{SelectPlanetUI.PlanetFolder}{chapter.plant}", answer => Take(answer, chapter));
    }

    // Renderers take no part in the fading of a page by themselves.
    protected override void OnFrame()
    {
        page ??= SceneObject.GetComponentInParent<CanvasGroup>();
        var visible = page?.Alpha ?? 1;
        Air.Color = Color.White.WithAlpha(visible);
        planet?.Visible = visible;
    }

    protected override void OnDestroyed() => Clear();

    private void Clear()
    {
        if (planet.IsAlive())
            planet.SceneObject.Destroy();
        planet = null;
        loaded?.Release();
    }

    private void Take(AssetHandle answer, Chapter chapter)
    {
        // Another one may have been chosen meanwhile.
        if (!this.IsAlive() || shown != chapter || answer.AssetObject is not SceneObject template)
            return;
        planet = Planet.Make(template, chapter, Transform);
        planet.Transform.LocalScale = new Vector3(SceneObject.RectTransform.Rect.Width / Diameter);
    }
}
