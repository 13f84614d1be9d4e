namespace Pavik.Engine;

/// <summary>Knows to which sorting group each component belongs, and moves the components of a group to the group's place in the drawing order.</summary>
internal sealed class SortingGroups(SortedComponents components)
{
    public const int None = -1;

    private readonly List<SortingGroup> groups = [];

    // For each rank, the index of the innermost sorting group that contains the component of this rank.
    private int[] groupAt = [];
    private int deepest;
    private int version = None;

    public bool HasAny => groups.Count > 0;

    public void Add(SortingGroup group)
    {
        groups.Add(group);
        version = None;
    }

    public void Remove(SortingGroup group)
    {
        groups.Remove(group);
        version = None;
    }

    public int GroupOf(int rank) => groups.Count == 0 ? None : groupAt[rank];

    public void BeginFrame()
    {
        if (groups.Count == 0 || version == components.Version)
            return;
        version = components.Version;
        if (groupAt.Length < components.Count)
            groupAt = new int[components.Count * 2];
        groupAt.AsSpan().Fill(None);
        groups.Sort(static (left, right) => left.Rank - right.Rank);
        deepest = 0;
        for (var i = 0; i < groups.Count; i++)
        {
            var group = groups[i];
            group.Above = groupAt[group.Rank];
            group.Depth = group.Above == None ? 0 : groups[group.Above].Depth + 1;
            deepest = Math.Max(deepest, group.Depth);
            groupAt.AsSpan(group.Rank..components.RankAfter(group)).Fill(i);
        }
    }

    public void BeginView(in DrawOrder order)
    {
        foreach (var group in groups)
            group.Key = order.KeyOf(group.Priority, group.Transform.World, group.Rank);
    }

    /// <summary>Moves the entries of each sorting group to the group's place in a sorted list, beginning with the innermost groups. Among themselves, the entries keep their order.</summary>
    public void Sort(SortKeys order)
    {
        for (var depth = groups.Count == 0 ? None : deepest; depth >= 0; depth--)
        {
            var hasMoved = false;
            foreach (ref var entry in order.Entries)
            {
                if (entry.Group == None || groups[entry.Group].Depth < depth)
                    continue;
                entry.Key = groups[entry.Group].Key;
                entry.Group = groups[entry.Group].Above;
                hasMoved = true;
            }

            if (hasMoved)
                order.Sort();
        }
    }
}
