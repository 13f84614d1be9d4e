namespace Pavik.Engine;

/// <summary>Knows which sorting group each object belongs to, and moves what belongs to one to the group's place.</summary>
internal sealed class SortingGroups
{
    public const int None = -1;

    private readonly List<SortingGroup> groups = [];

    // For each place in the hierarchy the innermost group there.
    private int[] groupAt = [];
    private int deepest;
    private int structureVersion = -1;

    public void Add(SortingGroup group)
    {
        groups.Add(group);
        structureVersion = -1;
    }

    public void Remove(SortingGroup group)
    {
        groups.Remove(group);
        structureVersion = -1;
    }

    public int GroupOf(Transform place) => groups.Count == 0 ? None : groupAt[place.HierarchyOrder];

    public void BeginFrame(SceneList scenes)
    {
        if (groups.Count == 0 || structureVersion == scenes.StructureVersion)
            return;
        structureVersion = scenes.StructureVersion;
        if (groupAt.Length < scenes.ObjectCount)
            groupAt = new int[scenes.ObjectCount * 2];
        groupAt.AsSpan().Fill(None);
        groups.Sort(static (left, right) => left.Transform.HierarchyOrder - right.Transform.HierarchyOrder);
        deepest = 0;
        for (var i = 0; i < groups.Count; i++)
        {
            var group = groups[i];
            var first = group.Transform.HierarchyOrder;
            group.Above = groupAt[first];
            group.Depth = group.Above == None ? 0 : groups[group.Above].Depth + 1;
            deepest = Math.Max(deepest, group.Depth);
            groupAt.AsSpan(first..(LastBelow(group.Transform).HierarchyOrder + 1)).Fill(i);
        }
    }

    public void BeginView(in DrawOrder order)
    {
        foreach (var group in groups)
            group.Key = order.KeyOf(group.Priority, group.Transform);
    }

    /// <summary>What is sorted already is sorted again by its groups, from the innermost to the outermost; equal keys keep their order.</summary>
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

    private static Transform LastBelow(Transform top)
    {
        while (top.LastChild is { } last)
            top = last;
        return top;
    }
}
