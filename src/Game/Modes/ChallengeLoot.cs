namespace Proj_pavik;

/// <summary>Counts what a resource challenge pays: for each item a fixed part, and one by how well it was flown.</summary>
public static class ChallengeLoot
{
    /// <param name="result">Times the second part.</param>
    /// <param name="step">Counts are rounded up to it.</param>
    public static List<UserItemData> Count(ResourceChallenge? challenge, float result, int step = 1)
        => [.. from entry in ItemDropHelper.Parse(challenge?.Rewards ?? "")
               let count = StageConstData.watchADFactor * (entry.ItemNum + entry.Weight * result)
               select new UserItemData(entry.ItemID, Utils_Mathf.UpToTidy((int)count, step))];
}
