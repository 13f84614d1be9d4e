namespace Proj_pavik;

/// <summary>Calculates the rewards of a resource challenge. Amounts have a fixed part, and one that depends on how well the player has done.</summary>
public static class ChallengeLoot
{
    /// <param name="result">How well the player has done. The variable part of each reward is multiplied by this number.</param>
    /// <param name="step">Amounts are rounded up to a multiple of this.</param>
    public static List<UserItemData> CalculateRewards(ResourceChallenge? challenge, float result, int step = 1)
        => [.. from entry in ItemDropHelper.Parse(challenge?.Rewards ?? "")
               let count = StageConstData.watchADFactor * (entry.ItemNum + entry.Weight * result)
               select new UserItemData(entry.ItemID, Utils_Mathf.UpToTidy((int)count, step))];
}
