namespace Proj_pavik;

/// <summary>Shows the planet of a chapter, as large as this object's rectangle. The planet is loaded only while it is shown.</summary>
public sealed class ChapterPlanet : Component
{
    // The diameter of the globe in the templates of the planets.
    private const float TemplateDiameter = 1.578f;

    /// <summary>The atmosphere of the planet, which stays invisible until the planet has loaded.</summary>
    public SpriteRenderer Atmosphere = null!;

    private CanvasGroup? pageGroup;
    private Chapter? displayedChapter;
    private AssetHandle? templateHandle;
    private Planet? planet;

    public void Show(Chapter chapter)
    {
        if (displayedChapter == chapter)
            return;
        Clear();
        displayedChapter = chapter;
        templateHandle = GameContent.LoadTemplate($"Prefabs/{SelectPlanetUI.PlanetFolder}{chapter.plant}", answer => OnPlanetLoaded(answer, chapter));
    }

    protected override void OnFrame() => UpdateOpacity();

    protected override void OnDestroyed() => Clear();

    // When a page fades, its renderers don't fade with it, so this method sets their opacity.
    private void UpdateOpacity()
    {
        if (planet is null)
            return;
        pageGroup ??= SceneObject.GetComponentInParent<CanvasGroup>();
        planet.Opacity = pageGroup?.Alpha ?? 1;
        Atmosphere.Color = Color.White.WithAlpha(planet.Opacity);
    }

    private void Clear()
    {
        if (planet.IsAlive())
            planet.SceneObject.Destroy();
        planet = null;
        templateHandle?.Release();
    }

    private void OnPlanetLoaded(AssetHandle answer, Chapter chapter)
    {
        // The player may have chosen another chapter while the template was loading.
        if (!this.IsAlive() || displayedChapter != chapter || answer.AssetObject is not SceneObject template)
            return;
        planet = Planet.Create(template, chapter, Transform);
        planet.Transform.LocalScale = new Vector3(SceneObject.RectTransform.Rect.Width / TemplateDiameter);
        UpdateOpacity();
    }
}
