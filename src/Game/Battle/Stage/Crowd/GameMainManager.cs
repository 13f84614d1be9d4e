namespace Proj_pavik;

/// <summary>Lets the crowd of its scene close in on the player, whose ships make way for each other.</summary>
/// <remarks>It moves before the ships do, so that they stand where their agents are.</remarks>
[FrameOrder(-1)]
public sealed class GameMainManager : Component
{
    // Of the simulation, for each frame.
    private const float SecondsAStep = 0.2f;

    private static GameMainManager? instance;

    /// <summary>How far away others are taken into account.</summary>
    public float neighborDist = 15;

    /// <summary>Only so many of the nearest are.</summary>
    public int maxNeighbors = 10;

    /// <summary>Seconds for which a way must be free of others.</summary>
    public float timeHorizon = 1;

    /// <summary>Seconds for which it must be free of obstacles.</summary>
    public float timeHorizonObst = 15;

    public float radius = 5;
    public float maxSpeed = 8;

    /// <summary>At the start.</summary>
    public Vector2 velocity;

    /// <summary>The ships of the crowd by their agents.</summary>
    public readonly Dictionary<int, GameAgent> agents = [];

    private readonly CrowdSimulator crowd = new() { TimeStep = SecondsAStep };

    /// <summary>That of the present scene; none where no crowd can come.</summary>
    public static GameMainManager? Instance => instance.IsAlive() ? instance : instance = Runtime.Current.Scenes.FindComponent<GameMainManager>();

    /// <summary>Where all want to go: the player's place.</summary>
    public Vector2 mousePosition { get; private set; }

    /// <summary>A solid shape by its corners, counter-clockwise.</summary>
    public void AddObstacle(ReadOnlySpan<Vector2> corners) => crowd.AddObstacle(corners);

    /// <summary>Lets a ship with a <see cref="GameAgent"/> join the crowd.</summary>
    public void CreatAgent(SceneObject ship, Vector2 position)
    {
        if (ship.GetComponent<GameAgent>() is not { } agent)
        {
            Log.Error($"'{ship.Name}' has no {nameof(GameAgent)} and stays where it is.");
            return;
        }

        agent.Join(crowd, crowd.AddAgent(position));
        agents[agent.sid] = agent;
    }

    /// <summary>Harmless for one that has never joined.</summary>
    public void DeleteAgent(GameAgent agent)
    {
        crowd.RemoveAgent(agent.sid);
        agents.Remove(agent.sid);
        agent.Leave();
    }

    protected override void OnCreated() => crowd.Defaults = new CrowdAgentSettings
    {
        NeighborDistance = neighborDist,
        MaxNeighbors = maxNeighbors,
        TimeHorizon = timeHorizon,
        ObstacleTimeHorizon = timeHorizonObst,
        Radius = radius,
        MaxSpeed = maxSpeed,
        Velocity = velocity,
    };

    protected override void OnFrame()
    {
        // Nobody closes in while the game is paused.
        if (Time.Delta <= 0)
            return;
        mousePosition = StageDataManager.GetPlayerPos().AsVector2();
        crowd.Step();
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
