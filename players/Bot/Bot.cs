using Proj_pavik;

namespace Pavik.Players;

/// <summary>Flies and dodges as people do: it sees everything late, guesses where things will be, and steers through the gaps.</summary>
/// <remarks>Finds the cheapest way of the finger for the next second by dynamic programming, from the end backwards, and takes its first step.</remarks>
public sealed class Bot(DelayedVision eyes) : Pilot(eyes)
{
    public const float ShipRadius = 1.1f;

    // In a step of the plan, which takes two frames, the finger moves by two units at most to each side. A person's finger is as fast.
    private const int FramesPerStep = 2;
    private const float StepSeconds = FramesPerStep / 60f;
    private const float StepLength = 2;
    private const int StepCount = 36;
    private const int GridSize = 2 * StepCount + 3;
    private const int GridMiddleIndex = GridSize / 2;

    // If a danger is closer than CriticalDistance, a small error in the guess of its way would mean a hit, so this costs as much as a hit.
    // Further away the cost falls from NearCost to 0 at SafeBulletDistance, or at SafeCurvingBulletDistance for bullets that fly in curves.
    private const float HitCost = 1000;
    private const float CriticalDistance = 0.5f;
    private const float NearCost = 4;
    private const float SafeBulletDistance = 3;
    private const float SafeCurvingBulletDistance = 6;

    // The distance to keep from enemies. It is larger, because the bot doesn't see bullets yet that were just fired.
    private const float SafeEnemyDistance = 14;

    // The distance to keep from beams. It is larger, because a beam may begin to turn.
    private const float SafeBeamDistance = 18;

    // The cost of each unit between the ship and its goal.
    private const float DetourCostPerUnit = 0.02f;

    private const float MinTargetDistance = 25;

    // The bot leaves pickups above this height alone, because the ship would have no time to dodge there.
    private const float MaxPickupY = -30;

    // Several cells are computed at once, which may reach past the last one, so the arrays are a little longer.
    private static readonly int PaddedCellCount = GridSize * GridSize + Vector<float>.Count;

    private readonly float[] dangerCosts = new float[PaddedCellCount];
    private readonly float[] detourCosts = new float[PaddedCellCount];
    private float[] pathCosts = new float[PaddedCellCount];
    private float[] nextStepCosts = new float[PaddedCellCount];
    private Vector2 movementPerFrame;
    private int frameCount;

    protected override Vector2 ChooseFingerMovement(Vector2 ship, List<SeenObject> sights)
    {
        if (frameCount % FramesPerStep == 0)
            movementPerFrame = PlanNextStep(ship, sights) / FramesPerStep;
        frameCount++;
        return movementPerFrame;
    }

    private Vector2 PlanNextStep(Vector2 ship, List<SeenObject> sights)
    {
        ComputeDetourCosts(ship, ChooseGoal(ship, sights));
        nextStepCosts.AsSpan().Clear();
        for (var ahead = StepCount; ahead > 0; ahead--)
        {
            ComputeDanger(ship, sights, ahead);
            // This also fills cells to the left and right that the ship can't reach by then. Their values are never used.
            var last = GetCellIndex(ahead, ahead);
            for (var cell = GetCellIndex(-ahead, -ahead); cell <= last; cell += Vector<float>.Count)
                (new Vector<float>(dangerCosts, cell) + new Vector<float>(detourCosts, cell) + GetMinCostAround(cell)).CopyTo(pathCosts, cell);
            (pathCosts, nextStepCosts) = (nextStepCosts, pathCosts);
        }

        var best = FindCheapestNeighbour(GetCellIndex(0, 0));
        return new Vector2(best % GridSize - GridMiddleIndex, best / GridSize - GridMiddleIndex) * StepLength;
    }

    private static int GetCellIndex(int right, int up) => (GridMiddleIndex + up) * GridSize + GridMiddleIndex + right;

    private void ComputeDetourCosts(Vector2 ship, Vector2 goal)
    {
        for (var up = -StepCount; up <= StepCount; up++)
            for (var right = -StepCount; right <= StepCount; right++)
                detourCosts[GetCellIndex(right, up)] = Vector2.Distance(ship + new Vector2(right, up) * StepLength, goal) * DetourCostPerUnit;
    }

    // For several cells at once, the lowest cost among each cell and its neighbours in the next step.
    private Vector<float> GetMinCostAround(int cell)
    {
        var min = GetMinCostInRow(cell);
        return Vector.Min(min, Vector.Min(GetMinCostInRow(cell - GridSize), GetMinCostInRow(cell + GridSize)));
    }

    private Vector<float> GetMinCostInRow(int cell)
    {
        var middle = new Vector<float>(nextStepCosts, cell);
        var sides = Vector.Min(new Vector<float>(nextStepCosts, cell - 1), new Vector<float>(nextStepCosts, cell + 1));
        return Vector.Min(middle, sides);
    }

    // Returns the cheapest cell for the next step: one of the neighbours, or the cell itself if no neighbour is cheaper.
    private int FindCheapestNeighbour(int cell)
    {
        var best = cell;
        for (var row = -GridSize; row <= GridSize; row += GridSize)
            for (var next = cell + row - 1; next <= cell + row + 1; next++)
                if (nextStepCosts[next] < nextStepCosts[best])
                    best = next;
        return best;
    }

    private void ComputeDanger(Vector2 ship, List<SeenObject> sights, int ahead)
    {
        dangerCosts.AsSpan().Clear();
        var seconds = DelayedVision.ReactionDelayFrames / 60f + ahead * StepSeconds;
        foreach (var seen in sights)
        {
            if (seen.Kind == SeenObjectKind.Pickup || seen.SecondsUntilDangerous > seconds)
                continue;
            var sight = seen.Predict(seconds);
            var safeDistance = GetSafeDistance(sight);
            var reach = new Vector2(sight.Radius + ShipRadius + safeDistance);
            var end = sight.AxisStart + sight.Axis;
            var lowCorner = (Vector2.Min(sight.AxisStart, end) - reach - ship) / StepLength + new Vector2(GridMiddleIndex);
            var highCorner = (Vector2.Max(sight.AxisStart, end) + reach - ship) / StepLength + new Vector2(GridMiddleIndex);
            var low = Vector2.Max(lowCorner, new Vector2(GridMiddleIndex - ahead));
            var high = Vector2.Min(highCorner, new Vector2(GridMiddleIndex + ahead));
            AddDanger(sight, ship, low, high, safeDistance);
        }

        BlockCellsOutsideField(ship, ahead);
    }

    // Adds the danger of one sight to all cells from low to high, several at once.
    private void AddDanger(in SeenObject sight, Vector2 ship, Vector2 low, Vector2 high, float safeDistance)
    {
        var armLengthSquared = new Vector<float>(sight.Axis == Vector2.Zero ? 1 : sight.Axis.LengthSquared());
        for (var row = (int)MathF.Ceiling(low.Y); row <= high.Y; row++)
        {
            var y = new Vector<float>(ship.Y + (row - GridMiddleIndex) * StepLength);
            for (var column = (int)MathF.Ceiling(low.X); column <= high.X; column += Vector<float>.Count)
            {
                var columns = new Vector<float>(column) + Vector<float>.Indices;
                var x = new Vector<float>(ship.X) + (columns - new Vector<float>(GridMiddleIndex)) * StepLength;
                var alongX = (x - new Vector<float>(sight.AxisStart.X)) * sight.Axis.X;
                var alongY = (y - new Vector<float>(sight.AxisStart.Y)) * sight.Axis.Y;
                var along = (alongX + alongY) / armLengthSquared;
                var share = Vector.Min(Vector.Max(along, Vector<float>.Zero), Vector<float>.One);
                var nearestX = new Vector<float>(sight.AxisStart.X) + share * sight.Axis.X;
                var nearestY = new Vector<float>(sight.AxisStart.Y) + share * sight.Axis.Y;
                var distance = ComputeLengths(x - nearestX, y - nearestY) - new Vector<float>(sight.Radius) - new Vector<float>(ShipRadius);
                var isNear = Vector.LessThan(distance, new Vector<float>(safeDistance)) & Vector.LessThanOrEqual(columns, new Vector<float>(high.X));
                if (isNear == Vector<int>.Zero)
                    continue;
                // The danger moves on during a step, so the distance that is too near grows by half of the way that it flies in a step.
                var velocityX = new Vector<float>(sight.Velocity.X) + share * sight.AxisVelocity.X;
                var velocityY = new Vector<float>(sight.Velocity.Y) + share * sight.AxisVelocity.Y;
                var speed = ComputeLengths(velocityX, velocityY);
                var isCritical = Vector.LessThan(distance, new Vector<float>(CriticalDistance) + speed * StepSeconds / 2);
                var bad = Vector.ConditionalSelect(isCritical, new Vector<float>(HitCost), (Vector<float>.One - distance / safeDistance) * NearCost);
                var cell = row * GridSize + column;
                (new Vector<float>(dangerCosts, cell) + Vector.ConditionalSelect(isNear, bad, Vector<float>.Zero)).CopyTo(dangerCosts, cell);
            }
        }
    }

    private static Vector<float> ComputeLengths(Vector<float> x, Vector<float> y) => Vector.SquareRoot(x * x + y * y);

    private static float GetSafeDistance(in SeenObject sight) => sight.Kind switch
    {
        SeenObjectKind.Enemy => SafeEnemyDistance,
        SeenObjectKind.Beam => SafeBeamDistance,
        _ => sight.FliesInCurves ? SafeCurvingBulletDistance : SafeBulletDistance,
    };

    // Marks the cells outside the field as dangerous, because the ship can't leave it.
    private void BlockCellsOutsideField(Vector2 ship, int ahead)
    {
        var room = GlobalConstData.MoveRectSize;
        for (var i = GridMiddleIndex - ahead; i <= GridMiddleIndex + ahead; i++)
        {
            var place = ship + new Vector2(i - GridMiddleIndex) * StepLength;
            if (MathF.Abs(place.Y) > room.Y)
                dangerCosts.AsSpan(i * GridSize + GridMiddleIndex - ahead, 2 * ahead + 1).Fill(2 * HitCost);
            for (var row = GridMiddleIndex - ahead; row <= GridMiddleIndex + ahead && MathF.Abs(place.X) > room.X; row++)
                dangerCosts[row * GridSize + i] = 2 * HitCost;
        }
    }

    // The ship flies to things that it can pick up, or else to the place below the nearest enemy.
    private static Vector2 ChooseGoal(Vector2 ship, List<SeenObject> sights)
    {
        var (goal, least) = (HomePosition, float.MaxValue);
        foreach (var sight in sights)
        {
            if (sight.Kind is not (SeenObjectKind.Pickup or SeenObjectKind.Enemy))
                continue;
            var place = sight.Predict(DelayedVision.ReactionDelayFrames / 60f).Center;
            var isPickup = sight.Kind == SeenObjectKind.Pickup;
            if (isPickup ? place.Y > MaxPickupY : place.Y < ship.Y + MinTargetDistance)
                continue;
            var distance = isPickup ? Vector2.Distance(place, ship) - 1000 : MathF.Abs(place.X - ship.X) + (place.Y - ship.Y) * 0.2f;
            if (distance < least)
                (goal, least) = (isPickup ? place : HomePosition with { X = place.X }, distance);
        }

        return goal;
    }
}
