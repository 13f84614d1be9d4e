namespace Proj_pavik;

/// <content>The ranks that all pilots reach together, one for their stars and one for their levels.</content>
public sealed partial class PilotControl
{
    private const int StarRankType = 1;
    private const int LevelRankType = 2;

    /// <summary>All ranks: with the key 1 those for the stars of all pilots, and with the key 2 those for their levels.</summary>
    public OrderedDictionary<int, List<PilotGroupRank>> GroupRanks { get; } = [];

    public int GetTotalStar() => GetAllPilot().Values.Sum(static pilot => pilot.Star);

    public int GetTotalLv() => GetAllPilot().Values.Sum(static pilot => pilot.Level);

    /// <summary>The present rank for the stars of all pilots; the first one if none is reached; null if there are no ranks.</summary>
    public PilotGroupRank? GetCurentUnityPowerStarRank() => GetGroupRank(StarRankType, GetTotalStar());

    /// <inheritdoc cref="GetCurentUnityPowerStarRank"/>
    public PilotGroupRank? GetCurrentUnityPowerLvRank() => GetGroupRank(LevelRankType, GetTotalLv());

    /// <summary>The rank after the present one. If the present rank is the last one, returns that rank again.</summary>
    public PilotGroupRank? GetNextUnityPowerStarRank() => GetNextRank(GetCurentUnityPowerStarRank());

    /// <inheritdoc cref="GetNextUnityPowerStarRank"/>
    public PilotGroupRank? GetNextUnityPowerLvRank() => GetNextRank(GetCurrentUnityPowerLvRank());

    /// <summary>Returns the attributes that the rank adds, as pairs of an attribute and its amount.</summary>
    public int[] GetTargetPowerAttribute(PilotGroupRank? rank)
        => [.. EquipmentProperties.ParsePairs(rank?.Attribute ?? "").SelectMany(static entry => (int[])[entry.Key, entry.Value])];

    /// <inheritdoc cref="GetTargetPowerAttribute"/>
    public int[] GetUnityPowerStarAttribute() => GetTargetPowerAttribute(GetCurentUnityPowerStarRank());

    /// <inheritdoc cref="GetTargetPowerAttribute"/>
    public int[] GetUnityPowerLvAttribute() => GetTargetPowerAttribute(GetCurrentUnityPowerLvRank());

    /// <summary>
    /// Returns the first attribute that the next rank raises, as four numbers:
    /// the attribute and its present amount, the attribute again and its next amount.
    /// </summary>
    public int[]? GetUnityPowerStarImproveAttribute() => GetFirstImprovedAttribute(GetCurentUnityPowerStarRank(), GetNextUnityPowerStarRank());

    /// <inheritdoc cref="GetUnityPowerStarImproveAttribute"/>
    public int[]? GetUnityPowerLvImproveAttribute() => GetFirstImprovedAttribute(GetCurrentUnityPowerLvRank(), GetNextUnityPowerLvRank());

    private PilotGroupRank? GetGroupRank(int track, int total)
        => GroupRanks.TryGetValue(track, out var ranks) ? ranks.TakeWhile(rank => rank.Num <= total).LastOrDefault(ranks[0]) : null;

    private static PilotGroupRank? GetNextRank(PilotGroupRank? rank)
        => rank is not null && PilotGroupRankDictionary.Contain(rank.id + 1) ? PilotGroupRankDictionary.GetParam(rank.id + 1) : rank;

    // Both ranks list their attributes in the same order, so they can be compared pair by pair.
    private int[]? GetFirstImprovedAttribute(PilotGroupRank? rank, PilotGroupRank? next)
        => GetTargetPowerAttribute(rank).Chunk(2).Zip(GetTargetPowerAttribute(next).Chunk(2))
            .Where(static pair => pair.First[0] == pair.Second[0] && pair.First[1] < pair.Second[1])
            .Select(static pair => (int[])[.. pair.First, .. pair.Second])
            .FirstOrDefault();

    private void BuildPilotGroups()
    {
        AddGroups(PilotCollectRewardDictionary.GetParamList(), static mission => mission.MS, CollectRewards);
        AddGroups(PilotGroupRankDictionary.GetParamList(), static rank => rank.Type, GroupRanks);

        static void AddGroups<TRow>(List<TRow> rows, Func<TRow, int> groupOf, OrderedDictionary<int, List<TRow>> groups)
        {
            foreach (var group in rows.GroupBy(groupOf))
                groups.Add(group.Key, [.. group]);
        }
    }
}
