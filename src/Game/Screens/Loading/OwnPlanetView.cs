namespace Proj_pavik;

/// <summary>Shows the player's planet in a loading window, at the same place as on the home screen, as soon as the game knows which planet that is.</summary>
public sealed class OwnPlanetView : Component
{
    private const float FadeSeconds = 0.4f;

    /// <summary>Another planet, shown until the player's own planet is loaded.</summary>
    public SceneObject PlaceholderPlanet = null!;

    public float Scale = 1;

    private AssetHandle? templateHandle;
    private Planet? planet;
    private float opacity;

    /// <summary>Whether nothing has to wait for the planet: it has loaded or failed to load, or the game doesn't know yet which one it is.</summary>
    public bool IsReady => !PavikMainControl.PavikInit || templateHandle is { IsDone: true };

    protected override void OnEnabled()
    {
        // If the game already knows the player's planet, it doesn't show another planet first.
        if (PavikMainControl.PavikInit)
            PlaceholderPlanet.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (templateHandle is null && PavikMainControl.PavikInit && ChapterDictionary.GetParam(PlayDataManager.Instance.GetLastPlanetID()) is { } chapter)
            templateHandle = GameContent.LoadTemplate($"Prefabs/{SelectPlanetUI.PlanetFolder}{chapter.plant}", answer => OnPlanetLoaded(answer, chapter));
        if (planet is null || opacity >= 1)
            return;
        opacity = Math.Min(opacity + Time.UnscaledDelta / FadeSeconds, 1);
        planet.Opacity = opacity;
        if (opacity >= 1)
            PlaceholderPlanet.SetActive(false);
    }

    protected override void OnDestroyed() => templateHandle?.Release();

    private void OnPlanetLoaded(AssetHandle answer, Chapter chapter)
    {
        if (!this.IsAlive() || answer.AssetObject is not SceneObject template)
            return;
        planet = Planet.Create(template, chapter, Transform);
        planet.Transform.LocalScale = new Vector3(Scale);
        // If no other planet was shown before, the player has seen this one a moment ago, so it appears at once, without a fade.
        planet.Opacity = opacity = PlaceholderPlanet.ActiveSelf ? 0 : 1;
    }
}
