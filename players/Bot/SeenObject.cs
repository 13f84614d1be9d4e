namespace Pavik.Players;

/// <summary>Something in the field as a player sees it: where it is, how large, and how it moves.</summary>
/// <param name="Axis">The vector from the place to the other end, for long things such as beams.</param>
/// <param name="Radius">How far the thing reaches to all sides of the line between its two ends.</param>
public readonly record struct SeenObject(SeenObjectKind Kind, Vector2 AxisStart, Vector2 Axis, float Radius)
{
    private const float FramesPerSecond = 60;

    // People can guess only this far ahead how a curved path bends.
    private const float CurvePredictionSeconds = 0.25f;

    /// <summary>The speed, in units a second.</summary>
    public Vector2 Velocity { get; init; }

    /// <summary>How much the speed changes in a second.</summary>
    public Vector2 Acceleration { get; init; }

    /// <summary>How much the arm changes in a second, for beams that turn.</summary>
    public Vector2 AxisVelocity { get; init; }

    /// <summary>The seconds until the thing becomes dangerous, if so far there is only a warning.</summary>
    public float SecondsUntilDangerous { get; init; }

    public Vector2 Center => AxisStart + Axis / 2;

    /// <summary>Whether the thing flies in waves or circles.</summary>
    public bool FliesInCurves => Acceleration.Length() > Velocity.Length();

    public static SeenObject FromBox(SeenObjectKind kind, Vector2 middle, Vector2 half)
    {
        var radius = MathF.Min(half.X, half.Y);
        var arm = half - new Vector2(radius);
        return new SeenObject(kind, middle - arm, 2 * arm, radius);
    }

    /// <param name="before">The thing as it was seen one frame ago.</param>
    public SeenObject WithMovementSince(in SeenObject before) => this with
    {
        Velocity = (AxisStart - before.AxisStart) * FramesPerSecond,
        Acceleration = before.Velocity == Vector2.Zero ? Vector2.Zero : ((AxisStart - before.AxisStart) * FramesPerSecond - before.Velocity) * FramesPerSecond,
        AxisVelocity = (Axis - before.Axis) * FramesPerSecond,
    };

    public SeenObject Predict(float seconds)
    {
        var bending = MathF.Min(seconds, CurvePredictionSeconds);
        return this with { AxisStart = AxisStart + Velocity * seconds + Acceleration * (bending * bending / 2), Axis = Axis + AxisVelocity * seconds };
    }

    /// <summary>Returns the point of the arm that is nearest to the place, from 0 at its beginning to 1 at its end.</summary>
    public float ProjectOntoAxis(Vector2 place) => Axis == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - AxisStart, Axis) / Axis.LengthSquared(), 0, 1);

    /// <summary>Returns from where to where the thing covers a horizontal line at this height. If Right is less than Left, it covers nothing.</summary>
    /// <param name="margin">How far above and below the line the thing counts as well.</param>
    public (float Left, float Right) GetHorizontalSpan(float height, float margin)
    {
        margin += Radius;
        var (from, to) = (AxisStart.Y - height, AxisStart.Y + Axis.Y - height);
        if (MathF.Min(from, to) >= margin || MathF.Max(from, to) <= -margin)
            return (0, -1);
        var (first, last) = Axis.Y == 0 ? (0, 1) : (Math.Clamp((-margin - from) / Axis.Y, 0, 1), Math.Clamp((margin - from) / Axis.Y, 0, 1));
        var (left, right) = (AxisStart.X + Axis.X * first, AxisStart.X + Axis.X * last);
        return (MathF.Min(left, right) - Radius, MathF.Max(left, right) + Radius);
    }
}
