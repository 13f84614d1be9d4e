namespace Pavik.Engine;

/// <summary>Numbers the objects of all scenes in drawing order, with so much room between them that new objects seldom change others' numbers.</summary>
internal sealed class HierarchyNumbering(SceneList scenes)
{
    // The usual distance between the numbers of two neighbours: large enough to put others between them later, small enough for millions of objects.
    private const long DefaultGap = 1 << 20;

    /// <summary>To be called when an object was moved in the hierarchy: gives the object and everything below it numbers that fit its new place.</summary>
    public void NumberSubtree(Transform top)
    {
        var count = CountObjects(top);
        var (before, after) = (GetNumberBefore(top), GetNumberAfter(top));
        var gap = Math.Min(DefaultGap, (after - before) / (count + 1));
        if (gap < 1)
        {
            RenumberAll();
            return;
        }

        // Objects are often added at the same end again, so the free numbers are left there: before a new first object, else behind the new object.
        var isFirst = top.PreviousSibling is null && top.NextSibling is not null;
        AssignNumbers(top, isFirst ? after - gap * (count + 1) : before, gap);
    }

    /// <summary>Gives all objects new numbers.</summary>
    public void RenumberAll()
    {
        var count = 0L;
        foreach (var scene in scenes.GetAllScenes())
        {
            count++;
            for (var root = scene.Children.First; root is not null; root = root.NextSibling)
                count += CountObjects(root);
        }

        var step = long.MaxValue / (count + 1);
        var number = 0L;
        foreach (var scene in scenes.GetAllScenes())
        {
            scene.HierarchyOrder = number += step;
            for (var root = scene.Children.First; root is not null; root = root.NextSibling)
                number = AssignNumbers(root, number, step);
        }
    }

    private static long AssignNumbers(Transform top, long number, long step)
    {
        top.HierarchyOrder = number += step;
        for (var child = top.FirstChild; child is not null; child = child.NextSibling)
            number = AssignNumbers(child, number, step);
        return number;
    }

    private static int CountObjects(Transform top)
    {
        var count = 1;
        for (var child = top.FirstChild; child is not null; child = child.NextSibling)
            count += CountObjects(child);
        return count;
    }

    private static long GetNumberBefore(Transform top)
        => top.PreviousSibling?.LastDescendant.HierarchyOrder ?? top.Parent?.HierarchyOrder ?? top.SceneIfRoot!.HierarchyOrder;

    private long GetNumberAfter(Transform top)
    {
        var at = top;
        while (at.NextSibling is null && at.Parent is not null)
            at = at.Parent;
        return at.NextSibling?.HierarchyOrder ?? scenes.GetNextScene(at.SceneIfRoot!)?.HierarchyOrder ?? long.MaxValue;
    }
}
