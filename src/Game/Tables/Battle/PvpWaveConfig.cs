namespace Proj_pavik;

/// <summary>The score for a wave in matches against other players. The first wave has the id 1.</summary>
/// <remarks>Nothing reads WaveID.</remarks>
public sealed class PvpWaveConfig : ConfigRow
{
    public int WaveID;

    /// <summary>The factor for the score of the wave's enemies.</summary>
    public float ScoreImprove;

    /// <summary>The score for finishing the wave.</summary>
    public int BaseScore;

    /// <summary>Returns the score for an enemy that is destroyed in this wave.</summary>
    public int GetKillScore(EnemyConfig enemy) => PvpMonsterConfigDictionary.GetParam(enemy.Risk) is { } worth ? (int)(ScoreImprove * worth.KillScore) : 0;
}
