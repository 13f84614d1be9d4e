namespace Proj_pavik;

/// <summary>One battle: its scene, its waves of enemies and what both sides are given.</summary>
/// <remarks>Nothing reads type.</remarks>
public sealed class Stage : ConfigRow
{
    public string SceneName = "";

    /// <summary>The background's template, below "StageBg/".</summary>
    public string BGName = "";

    /// <summary>What is played from the second wave on, a row of "AudioConfig"; 0 for what begins every battle.</summary>
    public int Music;

    public int type;

    /// <summary>High actions that every enemy starts with.</summary>
    public int[] EnemyEffect = [];

    /// <summary>High actions that the player's ship starts with.</summary>
    public int[] PlayerEffect = [];

    /// <summary>Above 10000 the battle has no end.</summary>
    public int waveCount;

    /// <summary>Seconds from the last wave's end until the battle counts as passed.</summary>
    public float EndWaitTimes;

    /// <summary>One entry a wave.</summary>
    public ChildWaveArray[] enemyTeamIDs = [];

    /// <summary>Seconds that each wave waits before its first team.</summary>
    public int[] WaitTimes = [];

    /// <summary>What each wave drops: "item-count-weight", joined by ";".</summary>
    public string[] dropinfos = [];

    /// <summary>Each wave's banner: 0 the wave's number, 1 a warning, others none. Without any, the last wave warns.</summary>
    public int[] Vibe = [];

    /// <summary>High actions that the pickups of this battle can carry.</summary>
    public int[] dropEffects = [];

    /// <summary>A row of the player's ships that is loaded with the battle; 0 for none.</summary>
    public int LoadingFighter;
}
