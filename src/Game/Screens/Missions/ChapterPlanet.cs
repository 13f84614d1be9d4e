namespace Proj_pavik;

/// <summary>Shows the planet of a chapter, as large as its own rectangle. It is loaded while it is shown.</summary>
public sealed class ChapterPlanet : Component
{
    // Of the globe in its template.
    private const float Diameter = 1.578f;

    /// <summary>Around the planet, and unseen until that is there.</summary>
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

    protected override void OnFrame() => Fade();

    protected override void OnDestroyed() => Clear();

    // Renderers take no part in the fading of a page by themselves.
    private void Fade()
    {
        if (planet is null)
            return;
        page ??= SceneObject.GetComponentInParent<CanvasGroup>();
        planet.Visible = page?.Alpha ?? 1;
        Air.Color = Color.White.WithAlpha(planet.Visible);
    }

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
        Fade();
    }
}
