namespace Proj_pavik;

/// <summary>Calculates how far the best possible player could come in the waves of a match: a player who kills every enemy at once, so that only the pauses between the teams take time.</summary>
internal sealed class BestRun
{
    // A player can score more than all enemies of a wave are worth, by up to this factor, because some enemies call further enemies when they die.
    private const float ShareWithCalled = 1.5f;

    /// <summary>After how many seconds the best possible player has finished each wave.</summary>
    private readonly float[] ends;

    /// <summary>The highest possible score in each wave, and after the last one.</summary>
    private readonly int[] scores;

    public BestRun(IReadOnlyList<ChildWaveArray> waves)
    {
        ends = new float[waves.Count];
        scores = new int[waves.Count + 1];
        var end = 0f;
        var before = 0;
        for (var i = 0; i < waves.Count; i++)
        {
            ends[i] = end += Model18Control.PauseBeforeWave + waves[i].LeastSeconds;
            if (PvpWaveConfigDictionary.GetParam(i + 1) is { } worth)
            {
                scores[i] = before + (int)(ShareWithCalled * waves[i].ChildWaves.Sum(team => team.FindEnemies().Sum(worth.GetScore)));
                before = scores[i] + worth.BaseScore;
            }
        }

        scores[^1] = before;
    }

    /// <summary>How many seconds the best possible player needs for all waves.</summary>
    public float Seconds => ends.LastOrDefault();

    /// <returns>How many waves the best possible player has finished after so many seconds.</returns>
    public int CountWaves(float seconds)
    {
        var count = 0;
        while (count < ends.Length && ends[count] <= seconds)
            count++;
        return count;
    }

    public int FindScore(float seconds) => scores[CountWaves(seconds)];
}
