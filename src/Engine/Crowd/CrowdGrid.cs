/*
 * Finds near neighbours by hashing square cells into buckets, each a linked list of agent indices.
 * Fill rebuilds the lists from the agents' positions, and FindNearest walks them. Fill must
 * therefore run first, and both need the same agents in the same order, as in CrowdSimulator.Step,
 * which moves the agents only afterwards.
 */
namespace Pavik.Engine;

/// <summary>Sorts the agents of a crowd into the squares of a grid, so that an agent's neighbours are found without looking at all agents.</summary>
internal sealed class CrowdGrid
{
    private int[] firstInBucket = new int[64];
    private int[] nextInBucket = [];
    private (int X, int Y)[] cells = [];
    private float cellSize = 1;

    public void Fill(ReadOnlySpan<CrowdAgent> agents)
    {
        if (cells.Length < agents.Length)
        {
            nextInBucket = new int[agents.Length * 2];
            cells = new (int X, int Y)[agents.Length * 2];
        }

        // The length stays a power of two, which the mask in GetBucketIndex needs; 100 agents give
        // 256 buckets.
        if (firstInBucket.Length < agents.Length)
            firstInBucket = new int[BitOperations.RoundUpToPowerOf2((uint)agents.Length * 2)];
        Array.Fill(firstInBucket, -1);

        // A square is at least as wide as the longest NeighborDistance, so whatever an agent can
        // reach lies in its own square or the eight around it.
        cellSize = 1;
        foreach (ref readonly var agent in agents)
            cellSize = MathF.Max(cellSize, agent.Settings.NeighborDistance);
        for (var i = 0; i < agents.Length; i++)
        {
            cells[i] = GetCell(agents[i].Position);
            ref var first = ref firstInBucket[GetBucketIndex(cells[i])];
            nextInBucket[i] = first;
            first = i;
        }
    }

    /// <summary>Finds the nearest other agents, writes them with the nearest first, and returns their number.</summary>
    public int FindNearest(ReadOnlySpan<CrowdAgent> agents, int self, Span<(float DistanceSquared, int Agent)> found)
    {
        var position = agents[self].Position;
        var reach = agents[self].Settings.NeighborDistance;
        var limit = reach * reach;
        var (middleX, middleY) = cells[self];
        var count = 0;
        for (var x = middleX - 1; x <= middleX + 1; x++)
        {
            for (var y = middleY - 1; y <= middleY + 1; y++)
            {
                for (var i = firstInBucket[GetBucketIndex((x, y))]; i >= 0; i = nextInBucket[i])
                {
                    var distance = Vector2.DistanceSquared(position, agents[i].Position);
                    // Different squares can share a bucket, so the square is compared too;
                    // otherwise an agent could be found twice.
                    if (distance >= limit || i == self || cells[i] != (x, y))
                        continue;
                    var place = count < found.Length ? count++ : count - 1;
                    for (; place > 0 && found[place - 1].DistanceSquared > distance; place--)
                        found[place] = found[place - 1];
                    found[place] = (distance, i);
                    // Once the span is full, only agents nearer than its last entry can enter, and
                    // they push that one out.
                    if (count == found.Length)
                        limit = found[^1].DistanceSquared;
                }
            }
        }

        return count;
    }

    /// <summary>
    /// Rounds down, not toward zero, so that -0.5 falls in square -1 and not in 0.
    /// </summary>
    private (int X, int Y) GetCell(Vector2 position) => ((int)MathF.Floor(position.X / cellSize), (int)MathF.Floor(position.Y / cellSize));

    private int GetBucketIndex((int X, int Y) cell) => (cell.X * 73856093 ^ cell.Y * 19349663) & (firstInBucket.Length - 1);
}
