namespace Proj_pavik;

/// <summary>How far bots come in the race by themselves.</summary>
public static class BotAdvance
{
    private const int Chances = 10_000;
    private const int Band = 10;

    /// <summary>What a bot gains. Nobody runs away from the player: who is too far ahead falls back.</summary>
    /// <param name="curve">Minutes a step, then points and their weight of 10,000, in turn.</param>
    /// <param name="limits">How far a bot may lead, for each ten points of the player.</param>
    public static int Gain(float minutes, int[] curve, int point, int playerPoint, int[] limits)
    {
        var band = playerPoint / Band;
        var lead = limits.Length == 0 ? 0 : limits[Math.Min(band, limits.Length - 1)];
        return Math.Min(Draw(minutes, curve), band * Band + lead - point);
    }

    private static int Draw(float minutes, int[] curve)
    {
        var gain = 0;
        if (curve.Length == 0 || curve[0] < 1)
            return 0;
        for (var left = minutes; left > 0; left -= curve[0])
            if (left > curve[0] || left / curve[0] * Chances >= Utils_Random.GetRandom(0, Chances - 1))
                gain += DrawStep(curve);
        return Math.Max(0, gain);
    }

    private static int DrawStep(int[] curve)
    {
        var draw = Utils_Random.GetRandom(0, Chances - 1);
        for (var i = 1; i + 1 < curve.Length; i += 2)
        {
            if (draw < curve[i + 1])
                return curve[i];
            draw -= curve[i + 1];
        }

        return 0;
    }
}
