namespace Pavik.Engine;

/// <summary>Sends out particles and draws them; systems on child objects play and stop together with it.</summary>
public sealed class ParticleSystem : Renderer, IMoving
{
    private const float LongestStep = 1 / 30f;

    // A system that starts full is advanced by so many seconds at most; more would make no visible difference.
    private const float LongestPast = 60;

    private static readonly ParticleSettings NoSettings = new() { Rate = 0 };

    private readonly ParticleCloud cloud = new();
    private Color? startColor;
    private float? rate;
    private Vector2? startSpeed;
    private Vector3? lastPosition;
    private float time;
    private float unborn;
    private int engineFrame;

    // Only for systems with FollowsClock: the random numbers of a particle depend on its number since the engine's start, so that copies of the system look the same.
    private RandomNumbers? own;
    private long nextNumber;

    [field: TemplateField]
    public ParticleSettings? Settings { get; set; }

    /// <summary>Whether the system plays each time its object is shown.</summary>
    [field: TemplateField]
    public bool PlaysWhenShown { get; set; } = true;

    /// <summary>Whether the system runs on real time, also while the game is paused.</summary>
    [field: TemplateField]
    public bool IsUnscaled { get; set; }

    /// <summary>Whether a system that starts full looks as if it had sent out particles since the engine's start, so that copies in several scenes always look the same.</summary>
    [field: TemplateField]
    public bool FollowsClock { get; set; }

    /// <summary>True until the system is stopped, or has created all its particles and the last one is gone.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether the system no longer plays and its last particle is gone.</summary>
    public bool IsFinished => !IsPlaying && cloud.Count == 0;

    public int Count => cloud.Count;

    /// <summary>The colour of new particles; setting it changes this system alone.</summary>
    public Color StartColor
    {
        get => startColor ?? Used.Colors.Keys[0].Color;
        set => startColor = value;
    }

    /// <summary>How many particles are created in a second.</summary>
    public float Rate
    {
        get => rate ?? Used.Rate;
        set => rate = value;
    }

    /// <summary>The lowest and the highest speed of new particles.</summary>
    public Vector2 StartSpeed
    {
        get => startSpeed ?? Used.Speed;
        set => startSpeed = value;
    }

    int IMoving.Slot { get; set; }

    private ParticleSettings Used => Settings ?? NoSettings;

    /// <summary>Starts the system; one that is playing already just goes on.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsPlaying)
        {
            IsPlaying = true;
            time = -Used.Delay;
            unborn = 0;
            // Code may show the object first and put it in its place afterwards; this jump must not count as movement.
            lastPosition = null;
            if (Used is { StartsFull: true, Loops: true })
            {
                var past = MathF.Min(MathF.Max(Used.Duration, Used.Life.Y), LongestPast);
                if (FollowsClock)
                    BeginAt((IsUnscaled ? Time.UnscaledNow : Time.Now) - past);
                Step(past);
                lastPosition = null;
            }
        }

        if (withChildren)
            ForSystemsBelow(Transform, static (system, _) => system.Play(), 0);
    }

    /// <summary>Creates no more particles; those that exist live on to their end.</summary>
    public void Stop(bool withChildren = true)
    {
        IsPlaying = false;
        if (withChildren)
            ForSystemsBelow(Transform, static (system, _) => system.Stop(), 0);
    }

    /// <summary>Removes all particles.</summary>
    public void Clear(bool withChildren = true)
    {
        cloud.Clear();
        if (withChildren)
            ForSystemsBelow(Transform, static (system, _) => system.Clear(), 0);
    }

    /// <summary>Advances the system by hand; the engine then does not advance it as well.</summary>
    public void Advance(float seconds, bool withChildren = true)
    {
        engineFrame = Time.Frame + 2;
        Step(seconds);
        if (withChildren)
            ForSystemsBelow(Transform, static (system, time) => system.Advance(time), seconds);
    }

    internal override void EnterWorld()
    {
        base.EnterWorld();
        Runtime.Current.Motion.Particles.Add(this);
        // The system starts if it plays whenever it is shown, or if Play was called while it was hidden.
        if (!PlaysWhenShown && !IsPlaying)
            return;
        IsPlaying = false;
        Play(withChildren: false);
    }

    internal override void LeaveWorld()
    {
        base.LeaveWorld();
        Runtime.Current.Motion.Particles.Remove(this);
        IsPlaying = false;
        cloud.Clear();
    }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (cloud.Count > 0)
            cloud.Write(Used, Used.StaysInWorld ? Matrix4x4.Identity : world, list.AddQuads(cloud.Count, Used.Sprite?.Texture, Material, Values));
    }

    // After a call of Advance, the engine leaves out this frame and the next one, because Advance may have been called after this frame's motion.
    void IMoving.RunFrame(Clock clock)
    {
        if (!IsFinished && clock.Frame >= engineFrame)
            Step(IsUnscaled ? clock.UnscaledDelta : clock.Delta);
    }

    private void BeginAt(float moment)
    {
        var births = Rate * moment;
        nextNumber = (long)MathF.Floor(births);
        unborn = births - nextNumber;
        engineFrame = Time.Frame + 1;
    }

    private RandomNumbers NumbersOfNext()
    {
        if (!FollowsClock)
            return Runtime.Current.Motion.Random;
        own ??= new RandomNumbers(0);
        own.Restart((ulong)nextNumber++);
        return own;
    }

    private void Step(float seconds)
    {
        if (seconds <= 0)
            return;
        var settings = Used;
        var position = Transform.Position;
        var movement = settings.StaysInWorld && lastPosition is { } last ? (position - last) / seconds : Vector3.Zero;
        lastPosition = position;
        var steps = (int)MathF.Ceiling(seconds / LongestStep);
        var step = seconds / steps;
        for (var left = steps - 1; left >= 0; left--)
        {
            cloud.Age(settings, step);
            if (IsPlaying)
                Emit(settings, step, movement, movement * (left * step));
        }
    }

    private void Emit(ParticleSettings settings, float seconds, Vector3 movement, Vector3 wayToGo)
    {
        var place = settings.StaysInWorld ? Transform.World : Matrix4x4.Identity;
        place.Translation -= wayToGo;
        var birth = new ParticleBirth(place, movement, StartSpeed, startColor);

        var from = MathF.Max(0, time);
        time += seconds;
        var duration = MathF.Max(LongestStep, settings.Duration);
        for (; settings.Loops && time >= duration; time -= duration, from = 0)
            EmitBetween(settings, birth, from, duration);
        EmitBetween(settings, birth, from, MathF.Min(time, duration));
        IsPlaying = settings.Loops || time < duration || cloud.Count > 0;
    }

    // Creates the particles that are due between two times of a round. Each begins with the age that it has reached by now.
    private void EmitBetween(ParticleSettings settings, in ParticleBirth birth, float from, float to)
    {
        if (to <= from)
            return;
        // At very high rates, creates no more particles than the system has room for.
        unborn = MathF.Min(unborn + Rate * (to - from), settings.Most);
        while (unborn >= 1)
        {
            unborn--;
            cloud.Add(settings, birth, time - to + unborn / Rate, NumbersOfNext());
        }

        var random = Runtime.Current.Motion.Random;
        foreach (var burst in settings.Bursts)
        {
            for (var i = 0; i < burst.Times; i++)
            {
                var moment = burst.Time + burst.Interval * i;
                if (moment < from || moment >= to)
                    continue;
                for (var count = random.Range((int)burst.Count.X, (int)burst.Count.Y + 1); count > 0; count--)
                    cloud.Add(settings, birth, time - moment, random);
            }
        }
    }

    // Calls only the topmost systems below this object; each of them passes the call on to the systems below itself.
    private static void ForSystemsBelow(Transform parent, Action<ParticleSystem, float> call, float seconds)
    {
        for (var child = parent.FirstChild; child is not null; child = child.NextSibling)
        {
            if (child.SceneObject.GetComponent<ParticleSystem>() is { } system)
                call(system, seconds);
            else
                ForSystemsBelow(child, call, seconds);
        }
    }
}
