namespace Proj_pavik;

/// <summary>Fades all its parts together along a curve, whenever it is switched on.</summary>
public sealed class TransparencyGroup : Component
{
    public Image[] images = [];
    public Text[] texts = [];
    public List<SpriteRenderer> sprites = [];
    public List<ParticleSystem> particles = [];

    /// <summary>How visible they are, by the seconds.</summary>
    public Curve curve = new();

    /// <summary>Takes everything below the node along.</summary>
    public void CheckSpritesAndParticles(Transform node) { }

    /// <summary>Begins anew.</summary>
    public void UpdateCurve() { }
}
