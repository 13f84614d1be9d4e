namespace Proj_pavik;

/// <summary>Fades several images, texts, sprites and particles together, following a curve. Starts whenever it is switched on.</summary>
public sealed class TransparencyGroup : Component
{
    // How many seconds a repeating curve is played, because it has no end of its own.
    private const float LoopedCurveSeconds = 100;

    public Image[] images = [];
    public Text[] texts = [];
    public List<SpriteRenderer> sprites = [];
    public List<ParticleSystem> particles = [];

    /// <summary>The opacity of the parts over time, in seconds.</summary>
    public Curve curve = new();

    private bool playing;
    private float elapsed;

    private float DurationSeconds => curve.Wrap == WrapMode.Once ? curve.EndTime : LoopedCurveSeconds;

    /// <summary>Adds all sprites and particles below the node to the group.</summary>
    public void CheckSpritesAndParticles(Transform node)
    {
        sprites.Clear();
        sprites.AddRange(node.SceneObject.GetComponentsInChildren<SpriteRenderer>(includeInactive: true));
        particles.Clear();
        particles.AddRange(node.SceneObject.GetComponentsInChildren<ParticleSystem>(includeInactive: true));
    }

    /// <summary>Starts the fading again.</summary>
    public void UpdateCurve()
    {
        playing = true;
        elapsed = 0;
    }

    protected override void OnEnabled() => UpdateCurve();

    protected override void OnFrame()
    {
        if (!playing)
            return;
        if (elapsed >= DurationSeconds)
        {
            playing = false;
            return;
        }

        elapsed += Time.Delta;
        ApplyAlpha(curve.Evaluate(elapsed));
    }

    private void ApplyAlpha(float alpha)
    {
        foreach (var image in images)
            image.SetAlpha(alpha);
        foreach (var text in texts)
            text.SetAlpha(alpha);
        foreach (var sprite in sprites)
            sprite.Color = sprite.Color.WithAlpha(alpha);
        foreach (var system in particles)
            system.StartColor = system.StartColor.WithAlpha(alpha);
    }
}
