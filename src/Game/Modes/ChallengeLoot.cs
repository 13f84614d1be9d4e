namespace Proj_pavik;

/// <summary>Counts what a resource challenge pays: for each item a fixed part, and one by how well it was flown.</summary>
public static class ChallengeLoot
{
    /// <param name="result">Times the second part.</param>
    /// <param name="step">Counts are rounded up to it.</param>
    public static List<UserItemData> Count(ResourceChallenge? challenge, float result, int step = 1)
        => [.. from entry in (challenge?.Rewards ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries)
               let values = entry.Split('-')
               where values.Length >= 3
               let count = StageConstData.watchADFactor * (Utils_Mathf.StrToInt(values[1]) + Utils_Mathf.StrToInt(values[2]) * result)
               select new UserItemData(Utils_Mathf.StrToInt(values[0]), Utils_Mathf.UpToTidy((int)count, step))];
}
