namespace Proj_pavik;

/// <summary>Flies a ship of the crowd towards the player.</summary>
public sealed class GameAgent : Component
{
    /// <summary>Ships beyond it, to either side, stay where they were last seen.</summary>
    internal const float WorldEnd = 10_000;

    private const int Nobody = -1;

    // Slower than this along an axis, a ship keeps its heading.
    private const float LeastSpeed = 0.01f;

    // Two that meet head on would wait for each other for ever.
    private const float Nudge = 0.0001f;

    private RandomNumbers? random;
    private CrowdSimulator? crowd;

    /// <summary>Its number in the simulation; -1 while it has none.</summary>
    public int sid { get; private set; } = Nobody;

    internal void Join(CrowdSimulator joined, int id)
    {
        random ??= new RandomNumbers((ulong)Randomness.NewSeed());
        (crowd, sid) = (joined, id);
    }

    internal void Leave() => (crowd, sid) = (null, Nobody);

    protected override void OnFrame()
    {
        if (crowd is null || GameMainManager.Instance is not { } manager)
            return;
        var position = crowd.GetPosition(sid);
        var heading = crowd.GetPreferredVelocity(sid);
        if (MathF.Abs(position.X) < WorldEnd)
        {
            Transform.Position = new Vector3(position, 0);
            if (MathF.Abs(heading.X) > LeastSpeed && MathF.Abs(heading.Y) > LeastSpeed)
                Transform.Up = new Vector3(Vector2.Normalize(heading), 0);
        }

        var way = manager.mousePosition - position;
        if (way.LengthSquared() > 1)
            way = Vector2.Normalize(way);
        var (sin, cos) = MathF.SinCos(random!.Value() * MathF.Tau);
        crowd.SetPreferredVelocity(sid, way + new Vector2(cos, sin) * (random.Value() * Nudge));
    }
}
