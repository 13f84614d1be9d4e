namespace Proj_pavik;

/// <summary>Lets particles behind the battle begin slowly and come to their speed.</summary>
public sealed class VlyBackgroundParticle : Component
{
    /// <summary>The speeds and births a second, over the seconds since the battle was loaded; the last values stay.</summary>
    public Curve StartSpeedMin = new();

    /// <inheritdoc cref="StartSpeedMin"/>
    public Curve StartSpeedMax = new();

    /// <inheritdoc cref="StartSpeedMin"/>
    public Curve RateoverTime = new();

    /// <summary>Its own when the template names none.</summary>
    public ParticleSystem? particle;

    private float time;

    protected override void OnStarted() => particle ??= GetComponent<ParticleSystem>();

    protected override void OnFrame()
    {
        time = MathF.Min(time + Time.Delta, RateoverTime.EndTime);
        if (particle is not null)
        {
            particle.Rate = RateoverTime.Evaluate(time);
            particle.StartSpeed = new Vector2(StartSpeedMin.Evaluate(time), StartSpeedMax.Evaluate(time));
        }

        Enabled = time < RateoverTime.EndTime;
    }
}
