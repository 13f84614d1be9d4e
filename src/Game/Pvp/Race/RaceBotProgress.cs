namespace Proj_pavik;

/// <summary>Calculates how far the bots of the race fly as time passes.</summary>
public static class RaceBotProgress
{
    private const int MaxChance = 10_000;
    private const int PointsPerBand = 10;

    /// <summary>Returns how many points a bot gains. If the bot is too far ahead of the player, the result is below 0, and the bot falls back.</summary>
    /// <param name="curve">The minutes of a step, and then pairs: how many points a step brings, and how likely that is, out of 10,000.</param>
    /// <param name="limits">By how many points a bot may be ahead of the player: one number for each ten points that the player has.</param>
    public static int CalculateGain(float minutes, int[] curve, int point, int playerPoint, int[] limits)
    {
        var band = playerPoint / PointsPerBand;
        var lead = limits.Length == 0 ? 0 : limits[Math.Min(band, limits.Length - 1)];
        return Math.Min(GetRandomGain(minutes, curve), band * PointsPerBand + lead - point);
    }

    private static int GetRandomGain(float minutes, int[] curve)
    {
        var gain = 0;
        if (curve.Length == 0 || curve[0] < 1)
            return 0;
        for (var left = minutes; left > 0; left -= curve[0])
            if (left > curve[0] || left / curve[0] * MaxChance >= Utils_Random.GetRandom(0, MaxChance - 1))
                gain += PickRandomStep(curve);
        return Math.Max(0, gain);
    }

    private static int PickRandomStep(int[] curve)
    {
        var draw = Utils_Random.GetRandom(0, MaxChance - 1);
        for (var i = 1; i + 1 < curve.Length; i += 2)
        {
            if (draw < curve[i + 1])
                return curve[i];
            draw -= curve[i + 1];
        }

        return 0;
    }
}
