namespace Proj_pavik;

/// <summary>Moves the horde as a crowd: its ships close in on the player and avoid each other.</summary>
/// <remarks>In each frame, this simulation runs before the ships move, so that every ship is shown where the simulation has it.</remarks>
[FrameOrder(-1)]
public sealed class GameMainManager : Component
{
    // How many seconds of the simulation pass in each frame.
    private const float SecondsPerStep = 0.2f;

    private static GameMainManager? instance;

    /// <summary>A ship only avoids other ships that are nearer than this.</summary>
    public float neighborDist = 15;

    /// <summary>How many other ships a ship avoids at most. These are the nearest ones.</summary>
    public int maxNeighbors = 10;

    /// <summary>How many seconds ahead a ship avoids collisions with other ships.</summary>
    public float timeHorizon = 1;

    /// <summary>How many seconds ahead a ship avoids collisions with obstacles.</summary>
    public float timeHorizonObst = 15;

    public float radius = 5;
    public float maxSpeed = 8;

    /// <summary>The velocity with which a ship joins the crowd.</summary>
    public Vector2 velocity;

    /// <summary>The ships of the crowd, by their numbers in the simulation.</summary>
    public readonly Dictionary<int, GameAgent> agents = [];

    private readonly CrowdSimulator crowdSimulator = new() { TimeStep = SecondsPerStep };

    /// <summary>The crowd of the present scene; null in scenes without one.</summary>
    public static GameMainManager? Instance => instance.IsAlive() ? instance : instance = Runtime.Current.Scenes.FindComponent<GameMainManager>();

    /// <summary>The point to which all ships of the crowd want to fly: the position of the player's ship.</summary>
    public Vector2 mousePosition { get; private set; }

    /// <summary>Adds a solid obstacle that the ships avoid. Its corners are listed counter-clockwise.</summary>
    public void AddObstacle(ReadOnlySpan<Vector2> corners) => crowdSimulator.AddObstacle(corners);

    /// <summary>Lets a ship with a <see cref="GameAgent"/> join the crowd.</summary>
    public void CreatAgent(SceneObject ship, Vector2 position)
    {
        if (ship.GetComponent<GameAgent>() is not { } agent)
        {
            Log.Error($"'{ship.Name}' has no {nameof(GameAgent)} and stays where it is.");
            return;
        }

        agent.JoinCrowd(crowdSimulator, crowdSimulator.AddAgent(position));
        agents[agent.sid] = agent;
    }

    /// <summary>Removes a ship from the crowd; does nothing for a ship that has never joined.</summary>
    public void DeleteAgent(GameAgent agent)
    {
        crowdSimulator.RemoveAgent(agent.sid);
        agents.Remove(agent.sid);
        agent.LeaveCrowd();
    }

    protected override void OnCreated() => crowdSimulator.DefaultAgentSettings = new CrowdAgentSettings
    {
        NeighborDistance = neighborDist,
        MaxNeighbors = maxNeighbors,
        TimeHorizon = timeHorizon,
        ObstacleTimeHorizon = timeHorizonObst,
        Radius = radius,
        MaxSpeed = maxSpeed,
        InitialVelocity = velocity,
    };

    protected override void OnFrame()
    {
        // While the game is paused, the crowd must not move.
        if (Time.Delta <= 0)
            return;
        mousePosition = StageDataManager.GetPlayerPos().AsVector2();
        crowdSimulator.Step();
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
