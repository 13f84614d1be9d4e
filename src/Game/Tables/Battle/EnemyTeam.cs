namespace Proj_pavik;

/// <summary>Enemies that appear and move together.</summary>
public sealed class EnemyTeam : ConfigRow
{
    public Vector3 StartPos;

    /// <summary>Its movement, in order.</summary>
    public int[] MoveActionRefIDs = [];

    /// <summary>One for each place in the team.</summary>
    public int[] enemyIDs = [];

    /// <summary>High actions when the team has appeared.</summary>
    public int[] enemyBornEffects = [];

    /// <summary>High actions when the team is gone.</summary>
    public int[] enemyDeadEffects = [];

    /// <summary>Above 0, the others close gaps at this speed.</summary>
    public float IndentSpeed;

    /// <summary>Above 0, the enemies come to life one after another, so many seconds apart.</summary>
    public float BornInterval;

    /// <summary>Must stay empty.</summary>
    public string BornEffect = "";

    /// <summary>Seconds in which the enemies fade in.</summary>
    public float ShowTime;

    /// <summary>Where the start counts from: 0 the world, 1 the player's ship, 2 the wave gives the place itself.</summary>
    public int Coordinate;
}
