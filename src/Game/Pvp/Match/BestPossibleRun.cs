namespace Proj_pavik;

/// <summary>
/// Calculates how far the best possible player comes in the waves of a match:
/// one who kills every enemy at once and only waits for the next team.
/// </summary>
internal sealed class BestPossibleRun
{
    // A player can score more than all enemies of a wave are worth, by up to this factor, because some enemies call further enemies when they die.
    private const float SummonedEnemiesFactor = 1.5f;

    /// <summary>After how many seconds the best possible player has finished each wave.</summary>
    private readonly float[] waveEndSeconds;

    /// <summary>The highest possible score in each wave, and after the last one.</summary>
    private readonly int[] maxScores;

    public BestPossibleRun(IReadOnlyList<ChildWaveArray> waves)
    {
        waveEndSeconds = new float[waves.Count];
        maxScores = new int[waves.Count + 1];
        var end = 0f;
        var before = 0;
        for (var i = 0; i < waves.Count; i++)
        {
            waveEndSeconds[i] = end += Model18Control.WavePauseSeconds + waves[i].MinDurationSeconds;
            if (PvpWaveConfigDictionary.GetParam(i + 1) is { } worth)
            {
                maxScores[i] = before + (int)(SummonedEnemiesFactor * waves[i].ChildWaves.Sum(team => team.FindEnemies().Sum(worth.GetKillScore)));
                before = maxScores[i] + worth.BaseScore;
            }
        }

        maxScores[^1] = before;
    }

    /// <summary>How many seconds the best possible player needs for all waves.</summary>
    public float DurationSeconds => waveEndSeconds.LastOrDefault();

    /// <returns>How many waves the best possible player has finished after so many seconds.</returns>
    public int CountFinishedWaves(float seconds)
    {
        var count = 0;
        while (count < waveEndSeconds.Length && waveEndSeconds[count] <= seconds)
            count++;
        return count;
    }

    public int GetMaxScore(float seconds) => maxScores[CountFinishedWaves(seconds)];
}
