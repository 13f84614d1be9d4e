namespace Proj_pavik;

/// <summary>What a wave of the player battles is worth; the first has the id 1.</summary>
/// <remarks>Nothing reads WaveID.</remarks>
public sealed class PvpWaveConfig : ConfigRow
{
    public int WaveID;

    /// <summary>Times the score of its enemies.</summary>
    public float ScoreImprove;

    /// <summary>For having finished it.</summary>
    public int BaseScore;

    /// <summary>What an enemy brings who falls in it.</summary>
    public int GetScore(EnemyConfig enemy) => PvpMonsterConfigDictionary.GetParam(enemy.Risk) is { } worth ? (int)(ScoreImprove * worth.KillScore) : 0;
}
