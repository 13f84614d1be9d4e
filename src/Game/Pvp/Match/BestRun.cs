namespace Proj_pavik;

/// <summary>How far the best player comes in the waves of a match: one for whom every enemy falls at once, so that only the pauses remain.</summary>
internal sealed class BestRun
{
    // Of what the enemies of a wave are worth: some call others when they fall.
    private const float ShareWithCalled = 1.5f;

    /// <summary>When each wave is done.</summary>
    private readonly float[] ends;

    /// <summary>The most in each wave, and then behind the last.</summary>
    private readonly int[] scores;

    public BestRun(IReadOnlyList<ChildWaveArray> waves)
    {
        (ends, scores) = (new float[waves.Count], new int[waves.Count + 1]);
        var (end, before) = (0f, 0);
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

    /// <summary>For all waves.</summary>
    public float Seconds => ends.LastOrDefault();

    /// <returns>How many are done by then.</returns>
    public int CountWaves(float seconds)
    {
        var count = 0;
        while (count < ends.Length && ends[count] <= seconds)
            count++;
        return count;
    }

    public int FindScore(float seconds) => scores[CountWaves(seconds)];
}
