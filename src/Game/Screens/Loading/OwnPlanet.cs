namespace Proj_pavik;

/// <summary>Shows the planet that home will show, in the same place, as soon as the game knows which one that is.</summary>
public sealed class OwnPlanet : Component
{
    private const float FadeSeconds = 0.4f;

    /// <summary>Seen until then.</summary>
    public SceneObject Stranger = null!;

    public float Scale = 1;

    private AssetHandle? loaded;
    private Planet? planet;
    private float visible;

    /// <summary>Nothing is on its way any more, whatever came of it.</summary>
    public bool IsReady => !PavikMainControl.PavikInit || loaded is { IsDone: true };

    protected override void OnEnabled()
    {
        // Nobody who knows his planet needs another one first.
        if (PavikMainControl.PavikInit)
            Stranger.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (loaded is null && PavikMainControl.PavikInit && ChapterDictionary.GetParam(PlayDataManager.Instance.GetLastPlanetID()) is { } chapter)
            loaded = GameContent.LoadTemplate($"Prefabs/{SelectPlanetUI.PlanetFolder}{chapter.plant}", answer => Take(answer, chapter));
        if (planet is null || visible >= 1)
            return;
        visible = Math.Min(visible + Time.UnscaledDelta / FadeSeconds, 1);
        planet.Visible = visible;
        if (visible >= 1)
            Stranger.SetActive(false);
    }

    protected override void OnDestroyed() => loaded?.Release();

    private void Take(AssetHandle answer, Chapter chapter)
    {
        if (!this.IsAlive() || answer.AssetObject is not SceneObject template)
            return;
        planet = Planet.Make(template, chapter, Transform);
        planet.Transform.LocalScale = new Vector3(Scale);
        // Where no other one stands meanwhile, it was in sight a moment ago.
        planet.Visible = visible = Stranger.ActiveSelf ? 0 : 1;
    }
}
