namespace Proj_pavik;

/// <summary>Shows the planet of a chapter, as large as this object's rectangle. The planet is loaded only while it is shown.</summary>
public sealed class ChapterPlanet : Component
{
    // The diameter of the globe in the templates of the planets.
    private const float TemplateDiameter = 1.578f;

    /// <summary>The atmosphere of the planet, which stays invisible until the planet has loaded.</summary>
    public SpriteRenderer Air = null!;

    private CanvasGroup? page;
    private Chapter? displayedChapter;
    private AssetHandle? loaded;
    private Planet? planet;

    public void Show(Chapter chapter)
    {
        if (displayedChapter == chapter)
            return;
        Clear();
        displayedChapter = chapter;
        loaded = GameContent.LoadTemplate($"Prefabs/{SelectPlanetUI.PlanetFolder}{chapter.plant}", answer => Take(answer, chapter));
    }

    protected override void OnFrame() => Fade();

    protected override void OnDestroyed() => Clear();

    // When a page fades, its renderers don't fade with it, so this method sets their opacity.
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
        // The player may have chosen another chapter while the template was loading.
        if (!this.IsAlive() || displayedChapter != chapter || answer.AssetObject is not SceneObject template)
            return;
        planet = Planet.Create(template, chapter, Transform);
        planet.Transform.LocalScale = new Vector3(SceneObject.RectTransform.Rect.Width / TemplateDiameter);
        Fade();
    }
}
