namespace Pavik.Engine;

/// <summary>Moves the agents of a crowd. Each agent tries to keep the velocity that it prefers, but avoids the others and the obstacles.</summary>
/// <remarks>
/// If two agents are about to collide, each of them makes half of the necessary change. Each agent chooses the velocity nearest to its preferred one
/// at which it does not collide for a while, as long as the other agents also make their half of the change.
/// </remarks>
public sealed class CrowdSimulator
{
    private readonly Dictionary<int, int> agentIndicesById = [];
    private readonly List<Segment> walls = [];
    private readonly CrowdGrid grid = new();
    private CrowdAgent[] agents = new CrowdAgent[64];
    private HalfPlane[] velocityLimits = new HalfPlane[16];
    private (float DistanceSquared, int Agent)[] neighbors = [];
    private int agentCount;
    private int lastId = -1;

    /// <summary>How many seconds are simulated in one step.</summary>
    public float TimeStep { get; set; } = 0.2f;

    /// <summary>The settings of agents that are added from now on.</summary>
    public CrowdAgentSettings DefaultAgentSettings { get; set; } = new();

    /// <summary>Adds an obstacle, given by its corners counter-clockwise; agents avoid it from the next step on.</summary>
    public void AddObstacle(ReadOnlySpan<Vector2> corners)
    {
        for (var i = 0; i < corners.Length; i++)
            walls.Add(new Segment(corners[i], corners[(i + 1) % corners.Length]));
    }

    /// <summary>Adds an agent and returns its id. Ids count from 0 and are never used again.</summary>
    public int AddAgent(Vector2 position)
    {
        if (agentCount == agents.Length)
            Array.Resize(ref agents, agentCount * 2);
        agentIndicesById.Add(++lastId, agentCount);
        agents[agentCount++] = new CrowdAgent
        {
            Id = lastId,
            Settings = DefaultAgentSettings,
            Position = position,
            Velocity = DefaultAgentSettings.InitialVelocity,
        };
        return lastId;
    }

    /// <summary>Removes an agent; does nothing if it is gone already.</summary>
    public void RemoveAgent(int id)
    {
        if (!agentIndicesById.Remove(id, out var slot))
            return;
        agents[slot] = agents[--agentCount];
        if (slot < agentCount)
            agentIndicesById[agents[slot].Id] = slot;
    }

    /// <summary>The position of an agent; infinitely far away if the agent is gone.</summary>
    public Vector2 GetPosition(int id) => agentIndicesById.TryGetValue(id, out var slot) ? agents[slot].Position : new Vector2(float.PositiveInfinity);

    public Vector2 GetPreferredVelocity(int id) => agentIndicesById.TryGetValue(id, out var slot) ? agents[slot].PreferredVelocity : Vector2.Zero;

    public void SetPreferredVelocity(int id, Vector2 velocity)
    {
        if (agentIndicesById.TryGetValue(id, out var slot))
            agents[slot].PreferredVelocity = velocity;
    }

    /// <summary>Simulates one step: first all agents choose their velocities, then all of them move.</summary>
    public void Step()
    {
        var all = agents.AsSpan(0, agentCount);
        grid.Fill(all);
        for (var i = 0; i < all.Length; i++)
            all[i].NextVelocity = ChooseVelocity(all, i);
        foreach (ref var agent in all)
        {
            agent.Velocity = agent.NextVelocity;
            agent.Position += agent.Velocity * TimeStep;
        }
    }

    private Vector2 ChooseVelocity(ReadOnlySpan<CrowdAgent> all, int self)
    {
        ref readonly var agent = ref all[self];
        var settings = agent.Settings;
        if (neighbors.Length < settings.MaxNeighbors)
            neighbors = new (float DistanceSquared, int Agent)[settings.MaxNeighbors];
        if (velocityLimits.Length < walls.Count + settings.MaxNeighbors)
            velocityLimits = new HalfPlane[walls.Count + settings.MaxNeighbors];

        var hardCount = AddWallLimits(agent);
        var limitCount = hardCount;
        var near = grid.FindNearest(all, self, neighbors.AsSpan(0, settings.MaxNeighbors));
        for (var i = 0; i < near; i++)
        {
            ref readonly var other = ref all[neighbors[i].Agent];
            var between = other.Position - agent.Position;
            var (direction, length) = VelocityObstacle.GetMinCorrection(new Segment(between, between), settings.Radius + other.Settings.Radius,
                agent.Velocity - other.Velocity, settings.TimeHorizon, TimeStep);
            velocityLimits[limitCount++] = new HalfPlane(direction, Vector2.Dot(direction, agent.Velocity) + length / 2);
        }

        return VelocitySolver.FindNearestVelocity(velocityLimits.AsSpan(0, limitCount), hardCount, agent.PreferredVelocity, settings.MaxSpeed);
    }

    private int AddWallLimits(in CrowdAgent agent)
    {
        var settings = agent.Settings;
        var range = settings.ObstacleTimeHorizon * settings.MaxSpeed + settings.Radius;
        var limitCount = 0;
        foreach (var wall in walls)
        {
            var seen = new Segment(wall.Start - agent.Position, wall.End - agent.Position);

            // Skips the walls on the far side of an obstacle, because the agent would meet the near side first.
            var isFacing = seen.Start.X * seen.End.Y - seen.Start.Y * seen.End.X < 0;
            if (!isFacing || seen.GetDistanceSquared(Vector2.Zero) > range * range)
                continue;
            var (direction, length) = VelocityObstacle.GetMinCorrection(seen, settings.Radius, agent.Velocity, settings.ObstacleTimeHorizon, TimeStep);
            var limit = new HalfPlane(direction, Vector2.Dot(direction, agent.Velocity) + length);
            if (limit.MinSpeed > -settings.MaxSpeed)
                velocityLimits[limitCount++] = limit;
        }

        return limitCount;
    }
}
