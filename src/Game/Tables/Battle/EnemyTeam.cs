namespace Proj_pavik;

/// <summary>Enemies that appear and move together.</summary>
public sealed class EnemyTeam : ConfigRow
{
    public Vector3 StartPos;

    /// <summary>The steps of the team's movement, in their order.</summary>
    public int[] MoveActionRefIDs = [];

    /// <summary>The enemy at each place of the team.</summary>
    public int[] enemyIDs = [];

    /// <summary>High actions that start when the team has appeared.</summary>
    public int[] enemyBornEffects = [];

    /// <summary>High actions that start when the team is gone.</summary>
    public int[] enemyDeadEffects = [];

    /// <summary>The speed at which the other enemies of the team move up into the place of a destroyed one; 0 if they stay in their places.</summary>
    public float IndentSpeed;

    /// <summary>The seconds from the start of one enemy's animation to that of the next enemy; 0 if all animations start together.</summary>
    public float BornInterval;

    /// <summary>Not supported: if this isn't empty, the game only logs an error.</summary>
    public string BornEffect = "";

    /// <summary>The seconds in which the enemies fade in.</summary>
    public float ShowTime;

    /// <summary>Where <see cref="StartPos"/> counts from: 0 for the world, 1 for the player's ship. With 2, the wave gives the position instead.</summary>
    public int Coordinate;
}
