namespace Proj_pavik;

/// <summary>Lets the particles behind the battle begin slowly and then reach their full speed.</summary>
public sealed class VlyBackgroundParticle : Component
{
    /// <summary>The lowest speed of new particles, over the seconds since the battle was loaded. After its end, the curve keeps its last value.</summary>
    public Curve StartSpeedMin = new();

    /// <summary>The highest speed of new particles, over the seconds since the battle was loaded. After its end, the curve keeps its last value.</summary>
    public Curve StartSpeedMax = new();

    /// <summary>How many particles appear in a second, over the seconds since the battle was loaded. After its end, the curve keeps its last value.</summary>
    public Curve RateoverTime = new();

    /// <summary>The particles. If the template names none, those on the same object are used.</summary>
    public ParticleSystem? particle;

    private float curveTime;

    protected override void OnStarted() => particle ??= GetComponent<ParticleSystem>();

    protected override void OnFrame()
    {
        curveTime = MathF.Min(curveTime + Time.Delta, RateoverTime.EndTime);
        if (particle is not null)
        {
            particle.EmissionRate = RateoverTime.Evaluate(curveTime);
            particle.StartSpeedRange = new Vector2(StartSpeedMin.Evaluate(curveTime), StartSpeedMax.Evaluate(curveTime));
        }

        Enabled = curveTime < RateoverTime.EndTime;
    }
}
