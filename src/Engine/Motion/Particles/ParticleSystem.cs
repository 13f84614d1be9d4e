namespace Pavik.Engine;

/// <summary>Sends out particles and draws them; systems on child objects play and stop together with it.</summary>
public sealed class ParticleSystem : Renderer, IAnimated
{
    private const float MaxStepSeconds = 1 / 30f;

    // A system that starts full is advanced by so many seconds at most; more would make no visible difference.
    private const float MaxPrewarmSeconds = 60;

    private static readonly ParticleSettings NoSettings = new() { EmissionRate = 0 };

    private readonly ParticleCloud cloud = new();
    private Color? startColor;
    private float? emissionRate;
    private Vector2? startSpeedRange;
    private Vector3? lastEmitterPosition;
    private float time;
    private float pendingParticleCount;
    private int nextAutoUpdateFrame;

    // With IsSyncedToClock, a particle's random numbers depend on its number since the engine's start, so that copies of the system look the same.
    private SeededRandom? ownRandom;
    private long nextParticleNumber;

    [field: TemplateField]
    public ParticleSettings? Settings { get; set; }

    /// <summary>Whether the system plays each time its object is shown.</summary>
    [field: TemplateField]
    public bool PlaysWhenShown { get; set; } = true;

    /// <summary>Whether the system runs on real time, also while the game is paused.</summary>
    [field: TemplateField]
    public bool UsesUnscaledTime { get; set; }

    /// <summary>Whether a system that starts full looks as if it had run since the engine's start, so that copies in several scenes look the same.</summary>
    [field: TemplateField]
    public bool IsSyncedToClock { get; set; }

    /// <summary>True until the system is stopped, or has created all its particles and the last one is gone.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether the system no longer plays and its last particle is gone.</summary>
    public bool IsFinished => !IsPlaying && cloud.Count == 0;

    public int ParticleCount => cloud.Count;

    /// <summary>The colour of new particles; setting it changes this system alone.</summary>
    public Color StartColor
    {
        get => startColor ?? EffectiveSettings.Colors.Keys[0].Color;
        set => startColor = value;
    }

    /// <summary>How many particles are created in a second.</summary>
    public float EmissionRate
    {
        get => emissionRate ?? EffectiveSettings.EmissionRate;
        set => emissionRate = value;
    }

    /// <summary>The lowest and the highest speed of new particles.</summary>
    public Vector2 StartSpeedRange
    {
        get => startSpeedRange ?? EffectiveSettings.SpeedRange;
        set => startSpeedRange = value;
    }

    int IAnimated.ListIndex { get; set; }

    private ParticleSettings EffectiveSettings => Settings ?? NoSettings;

    /// <summary>Starts the system; one that is playing already just goes on.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsPlaying)
        {
            IsPlaying = true;
            time = -EffectiveSettings.Delay;
            pendingParticleCount = 0;
            // Code may show the object first and put it in its place afterwards; this jump must not count as movement.
            lastEmitterPosition = null;
            if (EffectiveSettings is { StartsFull: true, Loops: true })
            {
                var prewarmSeconds = MathF.Min(MathF.Max(EffectiveSettings.Duration, EffectiveSettings.LifetimeRange.Y), MaxPrewarmSeconds);
                if (IsSyncedToClock)
                    SyncToClock((UsesUnscaledTime ? Time.UnscaledSeconds : Time.ScaledSeconds) - prewarmSeconds);
                Simulate(prewarmSeconds);
                lastEmitterPosition = null;
            }
        }

        if (withChildren)
            ForEachChildSystem(Transform, static (system, _) => system.Play(), 0);
    }

    /// <summary>Creates no more particles; those that exist live on to their end.</summary>
    public void Stop(bool withChildren = true)
    {
        IsPlaying = false;
        if (withChildren)
            ForEachChildSystem(Transform, static (system, _) => system.Stop(), 0);
    }

    /// <summary>Removes all particles.</summary>
    public void Clear(bool withChildren = true)
    {
        cloud.Clear();
        if (withChildren)
            ForEachChildSystem(Transform, static (system, _) => system.Clear(), 0);
    }

    /// <summary>Advances the system by hand; the engine then does not advance it as well.</summary>
    public void Advance(float seconds, bool withChildren = true)
    {
        nextAutoUpdateFrame = Time.FrameNumber + 2;
        Simulate(seconds);
        if (withChildren)
            ForEachChildSystem(Transform, static (system, time) => system.Advance(time), seconds);
    }

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Runtime.Current.MotionSystem.ParticleSystems.Add(this);
        // The system starts if it plays whenever it is shown, or if Play was called while it was hidden.
        if (!PlaysWhenShown && !IsPlaying)
            return;
        IsPlaying = false;
        Play(withChildren: false);
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Runtime.Current.MotionSystem.ParticleSystems.Remove(this);
        IsPlaying = false;
        cloud.Clear();
    }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (cloud.Count == 0)
            return;
        var settings = EffectiveSettings;
        var corners = list.AddQuads(cloud.Count, settings.Sprite?.Texture, Material, ShaderValues);
        cloud.WriteVertices(settings, settings.UsesWorldSpace ? Matrix4x4.Identity : world, corners);
    }

    // After a call of Advance, the engine leaves out this frame and the next one, because Advance may have been called after this frame's motion.
    void IAnimated.RunFrame(Clock clock)
    {
        if (!IsFinished && clock.FrameNumber >= nextAutoUpdateFrame)
            Simulate(UsesUnscaledTime ? clock.UnscaledDelta : clock.Delta);
    }

    private void SyncToClock(float moment)
    {
        var births = EmissionRate * moment;
        nextParticleNumber = (long)MathF.Floor(births);
        pendingParticleCount = births - nextParticleNumber;
        nextAutoUpdateFrame = Time.FrameNumber + 1;
    }

    private SeededRandom GetNextParticleRandom()
    {
        if (!IsSyncedToClock)
            return Runtime.Current.MotionSystem.Random;
        ownRandom ??= new SeededRandom(0);
        ownRandom.Reseed((ulong)nextParticleNumber++);
        return ownRandom;
    }

    private void Simulate(float seconds)
    {
        if (seconds <= 0)
            return;
        var settings = EffectiveSettings;
        var position = Transform.Position;
        var movement = settings.UsesWorldSpace && lastEmitterPosition is { } last ? (position - last) / seconds : Vector3.Zero;
        lastEmitterPosition = position;
        var steps = (int)MathF.Ceiling(seconds / MaxStepSeconds);
        var step = seconds / steps;
        for (var left = steps - 1; left >= 0; left--)
        {
            cloud.Advance(settings, step);
            if (IsPlaying)
                Emit(settings, step, movement, movement * (left * step));
        }
    }

    private void Emit(ParticleSettings settings, float seconds, Vector3 movement, Vector3 wayToGo)
    {
        var place = settings.UsesWorldSpace ? Transform.WorldMatrix : Matrix4x4.Identity;
        place.Translation -= wayToGo;
        var emission = new ParticleEmission(place, movement, StartSpeedRange, startColor);

        var from = MathF.Max(0, time);
        time += seconds;
        var duration = MathF.Max(MaxStepSeconds, settings.Duration);
        for (; settings.Loops && time >= duration; time -= duration, from = 0)
            EmitBetween(settings, emission, from, duration);
        EmitBetween(settings, emission, from, MathF.Min(time, duration));
        IsPlaying = settings.Loops || time < duration || cloud.Count > 0;
    }

    // Creates the particles that are due between two times of a round. Each begins with the age that it has reached by now.
    private void EmitBetween(ParticleSettings settings, in ParticleEmission emission, float from, float to)
    {
        if (to <= from)
            return;
        // At very high rates, creates no more particles than the system has room for.
        pendingParticleCount = MathF.Min(pendingParticleCount + EmissionRate * (to - from), settings.MaxParticleCount);
        while (pendingParticleCount >= 1)
        {
            pendingParticleCount--;
            cloud.Add(settings, emission, time - to + pendingParticleCount / EmissionRate, GetNextParticleRandom());
        }

        var random = Runtime.Current.MotionSystem.Random;
        foreach (var burst in settings.Bursts)
        {
            for (var i = 0; i < burst.CycleCount; i++)
            {
                var moment = burst.Time + burst.Interval * i;
                if (moment < from || moment >= to)
                    continue;
                for (var count = random.Range((int)burst.CountRange.X, (int)burst.CountRange.Y + 1); count > 0; count--)
                    cloud.Add(settings, emission, time - moment, random);
            }
        }
    }

    // Calls only the topmost systems below this object; each of them passes the call on to the systems below itself.
    private static void ForEachChildSystem(Transform parent, Action<ParticleSystem, float> call, float seconds)
    {
        for (var child = parent.FirstChild; child is not null; child = child.NextSibling)
        {
            if (child.SceneObject.GetComponent<ParticleSystem>() is { } system)
                call(system, seconds);
            else
                ForEachChildSystem(child, call, seconds);
        }
    }
}
