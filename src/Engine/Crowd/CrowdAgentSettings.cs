namespace Pavik.Engine;

/// <summary>How an agent of a crowd sees and moves; lengths in world units, times in simulated seconds.</summary>
public sealed record CrowdAgentSettings
{
    /// <summary>How far away others are taken into account.</summary>
    public float NeighborDistance { get; init; } = 15;

    /// <summary>Only so many of the nearest are.</summary>
    public int MaxNeighbors { get; init; } = 10;

    /// <summary>The time for which a velocity must be safe from other agents.</summary>
    public float TimeHorizon { get; init; } = 1;

    /// <summary>The time for which it must be safe from obstacles.</summary>
    public float ObstacleTimeHorizon { get; init; } = 15;

    public float Radius { get; init; } = 5;

    public float MaxSpeed { get; init; } = 8;

    /// <summary>At the start.</summary>
    public Vector2 Velocity { get; init; }
}
