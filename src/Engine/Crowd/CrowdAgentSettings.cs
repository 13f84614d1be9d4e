namespace Pavik.Engine;

/// <summary>How an agent of a crowd sees and moves; lengths in world units, times in simulated seconds.</summary>
public sealed record CrowdAgentSettings
{
    /// <summary>The distance up to which an agent takes other agents into account.</summary>
    public float NeighborDistance { get; init; } = 15;

    /// <summary>The most neighbours that are taken into account: the nearest ones.</summary>
    public int MaxNeighbors { get; init; } = 10;

    /// <summary>How far ahead an agent looks: at the velocity that it chooses, it must not collide with other agents within this time.</summary>
    public float TimeHorizon { get; init; } = 1;

    /// <summary>The same for obstacles: at the chosen velocity, the agent must not hit an obstacle within this time.</summary>
    public float ObstacleTimeHorizon { get; init; } = 15;

    public float Radius { get; init; } = 5;

    public float MaxSpeed { get; init; } = 8;

    /// <summary>The velocity at the start.</summary>
    public Vector2 InitialVelocity { get; init; }
}
