namespace Pavik.Engine;

/// <summary>Divides the length of a row or column among its controls.</summary>
internal static class GuiLengthDistributor
{
    private const int MaxBisectionSteps = 20;
    private const float Tolerance = 0.01f;

    /// <summary>Every control gets what it needs; the elastic ones share what is left or missing, unless a flexible space takes it.</summary>
    public static void Distribute(ReadOnlySpan<GuiNode> nodes, int axis, float room)
    {
        var rest = room;
        var elasticRoom = 0f;
        var flexible = 0;
        var elastic = 0;
        foreach (var node in nodes)
        {
            if (node.FixedArea is not null)
                continue;
            var needed = node.AssignedSize[axis] = node.NeededSize[axis];
            rest -= needed + node.Style.Margin * 2;
            if (node is GuiSpace { IsFlexible: true })
                flexible++;
            if (!node.IsElastic(axis))
                continue;
            elastic++;
            elasticRoom += needed;
        }

        if (flexible > 0 && rest > 0)
            SetFlexibleSpaceLengths(nodes, axis, rest / flexible);
        else if (elastic > 0 && Math.Abs(rest) > Tolerance)
            FitElasticLength(nodes, axis, Math.Max(0, elasticRoom + rest), elastic, grows: rest > 0);
    }

    private static void SetFlexibleSpaceLengths(ReadOnlySpan<GuiNode> nodes, int axis, float length)
    {
        foreach (var node in nodes)
            if (node is GuiSpace { IsFlexible: true })
                node.AssignedSize[axis] = length;
    }

    /// <summary>Finds the one length that all elastic controls get, except those that need more or, if there is too little room, less.</summary>
    private static void FitElasticLength(ReadOnlySpan<GuiNode> nodes, int axis, float room, int count, bool grows)
    {
        var (low, high) = (0f, room);
        var length = room / count;
        for (var i = 0; i < MaxBisectionSteps; i++)
        {
            var excess = AssignLengths(nodes, axis, length, grows) - room;
            if (Math.Abs(excess) < Tolerance)
                return;
            (low, high) = excess > 0 ? (low, length) : (length, high);
            length = (low + high) / 2;
        }
    }

    private static float AssignLengths(ReadOnlySpan<GuiNode> nodes, int axis, float length, bool grows)
    {
        var sum = 0f;
        foreach (var node in nodes)
        {
            if (node.FixedArea is not null || !node.IsElastic(axis))
                continue;
            var needed = node.NeededSize[axis];
            sum += node.AssignedSize[axis] = grows ? Math.Max(needed, Math.Min(length, node.GetMaxLength(axis))) : Math.Min(needed, length);
        }

        return sum;
    }
}
