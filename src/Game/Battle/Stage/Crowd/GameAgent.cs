namespace Proj_pavik;

/// <summary>Moves one ship of the horde towards the player, as the crowd simulation of <see cref="GameMainManager"/> says.</summary>
public sealed class GameAgent : Component
{
    /// <summary>Ships that are further than this to the left or right of the world's middle no longer move.</summary>
    internal const float WorldEnd = 10_000;

    private const int Nobody = -1;

    // A ship does not turn while it wants to move more slowly than this along one of the axes.
    private const float LeastSpeed = 0.01f;

    // A tiny random change of direction. Without it, two ships that meet head on would wait for each other for ever.
    private const float Nudge = 0.0001f;

    private RandomNumbers? random;
    private CrowdSimulator? crowd;

    /// <summary>The ship's number in the crowd simulation; -1 while the ship is not part of it.</summary>
    public int sid { get; private set; } = Nobody;

    internal void Join(CrowdSimulator joined, int id)
    {
        random ??= new RandomNumbers((ulong)Randomness.NewSeed());
        crowd = joined;
        sid = id;
    }

    internal void Leave()
    {
        crowd = null;
        sid = Nobody;
    }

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
