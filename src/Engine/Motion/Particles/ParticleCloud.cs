namespace Pavik.Engine;

/// <summary>The particles of one system that exist now, the oldest first. Creates, moves and draws them.</summary>
internal sealed class ParticleCloud
{
    private const float DegreesToRadians = MathF.PI / 180;

    private Particle[] particles = [];

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Advance(ParticleSettings settings, float seconds)
    {
        var gravity = new Vector3(settings.Gravity * seconds, 0);
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            ref var old = ref particles[i];
            var progress = old.LifeProgress + old.LifeProgressPerSecond * seconds;
            if (progress >= 1)
                continue;
            ref var particle = ref particles[kept++];
            particle = old;
            particle.LifeProgress = progress;
            particle.Velocity += gravity;
            particle.Position += particle.Velocity * (settings.SpeedOverLife is { } speed ? seconds * speed.Evaluate(progress) : seconds);
            particle.AngleRadians += particle.SpinRadiansPerSecond * (settings.SpinOverLife is { } spin ? seconds * spin.Evaluate(progress) : seconds);
        }

        Count = kept;
    }

    /// <summary>Adds a particle that was born some time before the end of the frame, if there is room for it.</summary>
    public void Add(ParticleSettings settings, in ParticleEmission emission, float secondsAgo, SeededRandom random)
    {
        if (Count >= settings.MaxParticleCount)
            return;
        if (Count == particles.Length)
            Array.Resize(ref particles, Math.Min(settings.MaxParticleCount, Math.Max(16, Count * 2)));

        var (place, heading) = PickSpawnPosition(settings, random);
        var (sin, cos) = MathF.SinCos(heading + PickInRange(settings.DirectionRange, random) * DegreesToRadians);
        ref var particle = ref particles[Count++];
        particle.Velocity = Vector3.TransformNormal(new Vector3(-sin, cos, 0), emission.ParticleSpaceMatrix) * PickInRange(emission.SpeedRange, random);
        var startPosition = Vector3.Transform(new Vector3(place, 0), emission.ParticleSpaceMatrix);
        particle.Position = startPosition - emission.SystemVelocity * secondsAgo + particle.Velocity * secondsAgo;
        particle.LifeProgressPerSecond = 1 / MathF.Max(0.001f, PickInRange(settings.LifetimeRange, random));
        particle.LifeProgress = secondsAgo * particle.LifeProgressPerSecond;
        particle.Size = PickInRange(settings.SizeRange, random) * GetScale(emission.ParticleSpaceMatrix);
        particle.AngleRadians = PickInRange(settings.AngleRange, random) * DegreesToRadians + GetRotation(emission.ParticleSpaceMatrix);
        particle.SpinRadiansPerSecond = PickInRange(settings.SpinRange, random) * DegreesToRadians;
        particle.Color = emission.Color ?? settings.Colors.Evaluate(random.NextFloat());
    }

    /// <summary>Writes four corners for each particle.</summary>
    public void WriteVertices(ParticleSettings settings, in Matrix4x4 world, Span<Vertex> corners)
    {
        var uvMin = settings.Sprite?.UvMin ?? Vector2.Zero;
        var uvMax = settings.Sprite?.UvMax ?? Vector2.One;
        var aspect = settings.Sprite is { } sprite ? sprite.Size.Y / sprite.Size.X : 1;
        var scale = GetScale(world);
        var rotation = GetRotation(world);
        for (var i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            var width = particle.Size * scale * (settings.SizeOverLife?.Evaluate(particle.LifeProgress) ?? 1) / 2;
            var height = width * aspect;
            Vector3 up;
            if (settings.StretchSeconds > 0 && particle.Velocity != Vector3.Zero)
            {
                var flight = Vector3.TransformNormal(particle.Velocity, world);
                var speed = flight.Length();
                up = flight / speed;
                height += speed * settings.StretchSeconds / 2;
            }
            else
            {
                var (sin, cos) = MathF.SinCos(particle.AngleRadians + rotation);
                up = new Vector3(-sin, cos, 0);
            }

            var center = Vector3.Transform(particle.Position, world);
            var right = new Vector3(up.Y, -up.X, 0) * width;
            up *= height;
            var color = (settings.ColorOverLife is { } colors ? particle.Color * colors.Evaluate(particle.LifeProgress) : particle.Color).PackedRgba;
            var quad = corners.Slice(i * 4, 4);
            SetVertex(ref quad[0], center - right - up, uvMin, color);
            SetVertex(ref quad[1], center - right + up, new Vector2(uvMin.X, uvMax.Y), color);
            SetVertex(ref quad[2], center + right + up, uvMax, color);
            SetVertex(ref quad[3], center + right - up, new Vector2(uvMax.X, uvMin.Y), color);
        }
    }

    private static void SetVertex(ref Vertex corner, Vector3 position, Vector2 uv, uint color)
    {
        corner.Position = position;
        corner.Uv = uv;
        corner.Color = color;
    }

    // Particles always face the viewer. Their size and rotation follow from the upward axis alone, because a ship that rolls to its side turns about this axis.
    private static float GetScale(in Matrix4x4 place) => new Vector2(place.M21, place.M22).Length();

    private static float GetRotation(in Matrix4x4 place) => MathF.Atan2(-place.M21, place.M22);

    private static float PickInRange(Vector2 range, SeededRandom random) => range.X == range.Y ? range.X : random.Range(range.X, range.Y);

    // Picks a place in the shape, and the direction in which a particle flies from there unless its settings turn it:
    // outwards in round shapes, else upwards. In radians, counted from upwards.
    private static (Vector2 Place, float Heading) PickSpawnPosition(ParticleSettings settings, SeededRandom random)
    {
        var half = settings.ShapeSize / 2;
        if (settings.Shape == ParticleShape.Point)
            return default;
        if (settings.Shape == ParticleShape.Box)
            return (new Vector2(random.Range(-half.X, half.X), random.Range(-half.Y, half.Y)), 0);
        var heading = random.Range(0, MathF.Tau);
        // The square root spreads the particles evenly over the area; without it, they would crowd in the middle.
        var distance = settings.Shape == ParticleShape.Ring ? 1 : MathF.Sqrt(random.NextFloat());
        var (sin, cos) = MathF.SinCos(heading);
        return (new Vector2(-sin, cos) * half * distance, heading);
    }
}
