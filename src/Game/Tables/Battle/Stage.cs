namespace Proj_pavik;

/// <summary>A battle: its background, its waves of enemies, and the effects that both sides start with.</summary>
/// <remarks>Nothing reads type.</remarks>
public sealed class Stage : ConfigRow
{
    public string SceneName = "";

    /// <summary>The template of the background; the path is below "StageBg/".</summary>
    public string BGName = "";

    /// <summary>The music from the second wave on, as a row of "AudioConfig"; 0 for the music with which every battle begins.</summary>
    public int Music;

    public int type;

    /// <summary>High actions that every enemy starts with.</summary>
    public int[] EnemyEffect = [];

    /// <summary>High actions that the player's ship starts with.</summary>
    public int[] PlayerEffect = [];

    /// <summary>The number of waves; above 10000, the battle has no end.</summary>
    public int waveCount;

    /// <summary>The seconds from the end of the last wave until the battle counts as won.</summary>
    public float EndWaitTimes;

    /// <summary>The waves of the battle, each with its teams of enemies.</summary>
    public ChildWaveArray[] enemyTeamIDs = [];

    /// <summary>The seconds from the beginning of each wave to its first team.</summary>
    public int[] WaitTimes = [];

    /// <summary>What each wave drops: "item-count-weight", joined by ";".</summary>
    public string[] dropinfos = [];

    /// <summary>
    /// The banner before each wave: 0 for the wave's number, 1 for a warning, any other number for none.
    /// If the list is empty, the last wave has a warning, and all others have their numbers.
    /// </summary>
    public int[] Vibe = [];

    /// <summary>High actions that start when the ship picks up certain items of this battle.</summary>
    public int[] dropEffects = [];

    /// <summary>Another ship that is loaded for the battle beside the player's own, as a row of <see cref="PlayerShip"/>; 0 for none.</summary>
    public int LoadingFighter;
}
