namespace Proj_pavik;

/// <summary>Moves one ship of the horde towards the player, as the crowd simulation of <see cref="GameMainManager"/> says.</summary>
public sealed class GameAgent : Component
{
    /// <summary>Ships that are further than this to the left or right of the world's middle no longer move.</summary>
    internal const float WorldEdgeX = 10_000;

    private const int NoAgentId = -1;

    // A ship does not turn while it wants to move more slowly than this along one of the axes.
    private const float MinTurnSpeed = 0.01f;

    // A tiny random change of direction. Without it, two ships that meet head on would wait for each other for ever.
    private const float NudgeStrength = 0.0001f;

    private SeededRandom? random;
    private CrowdSimulator? crowdSimulator;

    /// <summary>The ship's number in the crowd simulation; -1 while the ship is not part of it.</summary>
    public int sid { get; private set; } = NoAgentId;

    internal void JoinCrowd(CrowdSimulator joined, int id)
    {
        random ??= new SeededRandom((ulong)Randomness.NewSeed());
        crowdSimulator = joined;
        sid = id;
    }

    internal void LeaveCrowd()
    {
        crowdSimulator = null;
        sid = NoAgentId;
    }

    protected override void OnFrame()
    {
        if (crowdSimulator is null || GameMainManager.Instance is not { } manager)
            return;
        var position = crowdSimulator.GetPosition(sid);
        var heading = crowdSimulator.GetPreferredVelocity(sid);
        if (MathF.Abs(position.X) < WorldEdgeX)
        {
            Transform.Position = new Vector3(position, 0);
            if (MathF.Abs(heading.X) > MinTurnSpeed && MathF.Abs(heading.Y) > MinTurnSpeed)
                Transform.Up = new Vector3(Vector2.Normalize(heading), 0);
        }

        var way = manager.mousePosition - position;
        if (way.LengthSquared() > 1)
            way = Vector2.Normalize(way);
        var (sin, cos) = MathF.SinCos(random!.NextFloat() * MathF.Tau);
        crowdSimulator.SetPreferredVelocity(sid, way + new Vector2(cos, sin) * (random.NextFloat() * NudgeStrength));
    }
}
