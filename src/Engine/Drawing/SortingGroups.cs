namespace Pavik.Engine;

/// <summary>Knows to which sorting group each component belongs, and moves the components of a group to the group's place in the drawing order.</summary>
internal sealed class SortingGroups(SortedComponents components)
{
    public const int None = -1;

    private readonly List<SortingGroup> groups = [];

    // For each rank, the index of the innermost sorting group that contains the component of this rank.
    private int[] groupIndexByRank = [];
    private int maxNestingDepth;
    private int componentsVersion = None;

    public bool HasGroups => groups.Count > 0;

    public void Add(SortingGroup group)
    {
        groups.Add(group);
        componentsVersion = None;
    }

    public void Remove(SortingGroup group)
    {
        groups.Remove(group);
        componentsVersion = None;
    }

    public int GetGroupIndex(int rank) => groups.Count == 0 ? None : groupIndexByRank[rank];

    public void UpdateGroupIndices()
    {
        if (groups.Count == 0 || componentsVersion == components.Version)
            return;
        componentsVersion = components.Version;
        if (groupIndexByRank.Length < components.Count)
            groupIndexByRank = new int[components.Count * 2];
        groupIndexByRank.AsSpan().Fill(None);
        groups.Sort(static (left, right) => left.Rank - right.Rank);
        maxNestingDepth = 0;
        for (var i = 0; i < groups.Count; i++)
        {
            var group = groups[i];
            group.ParentGroupIndex = groupIndexByRank[group.Rank];
            group.NestingDepth = group.ParentGroupIndex == None ? 0 : groups[group.ParentGroupIndex].NestingDepth + 1;
            maxNestingDepth = Math.Max(maxNestingDepth, group.NestingDepth);
            groupIndexByRank.AsSpan(group.Rank..components.GetRankAfter(group)).Fill(i);
        }
    }

    public void UpdateSortKeys(in SortKeyCalculator order)
    {
        foreach (var group in groups)
            group.SortKey = order.GetSortKey(group.Priority, group.Transform.WorldMatrix, group.Rank);
    }

    /// <summary>
    /// Moves the entries of each sorting group to the group's place in a sorted list, beginning with the innermost groups.
    /// Among themselves, the entries keep their order.
    /// </summary>
    public void MoveEntriesToGroups(RadixSorter order)
    {
        for (var depth = groups.Count == 0 ? None : maxNestingDepth; depth >= 0; depth--)
        {
            var hasMoved = false;
            foreach (ref var entry in order.Entries)
            {
                if (entry.GroupIndex == None || groups[entry.GroupIndex].NestingDepth < depth)
                    continue;
                entry.Key = groups[entry.GroupIndex].SortKey;
                entry.GroupIndex = groups[entry.GroupIndex].ParentGroupIndex;
                hasMoved = true;
            }

            if (hasMoved)
                order.Sort();
        }
    }
}
