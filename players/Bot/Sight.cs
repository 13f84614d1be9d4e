namespace Pavik.Players;

/// <summary>Something in the field as a player sees it: where it is, how large, and how it moves.</summary>
/// <param name="Arm">The vector from the place to the other end, for long things such as beams.</param>
/// <param name="Radius">How far the thing reaches to all sides of the line between its two ends.</param>
public readonly record struct Sight(SightKind Kind, Vector2 Place, Vector2 Arm, float Radius)
{
    private const float FramesPerSecond = 60;

    // People can guess only this far ahead how a curved path bends.
    private const float CurvePredictionSeconds = 0.25f;

    /// <summary>The speed, in units a second.</summary>
    public Vector2 Way { get; init; }

    /// <summary>How much the speed changes in a second.</summary>
    public Vector2 Bend { get; init; }

    /// <summary>How much the arm changes in a second, for beams that turn.</summary>
    public Vector2 Swing { get; init; }

    /// <summary>The seconds until the thing becomes dangerous, if so far there is only a warning.</summary>
    public float SecondsUntilStart { get; init; }

    public Vector2 Middle => Place + Arm / 2;

    /// <summary>Whether the thing flies in waves or circles.</summary>
    public bool FliesInCurves => Bend.Length() > Way.Length();

    public static Sight FromBox(SightKind kind, Vector2 middle, Vector2 half)
    {
        var radius = MathF.Min(half.X, half.Y);
        var arm = half - new Vector2(radius);
        return new Sight(kind, middle - arm, 2 * arm, radius);
    }

    /// <param name="before">The thing as it was seen one frame ago.</param>
    public Sight Since(in Sight before) => this with
    {
        Way = (Place - before.Place) * FramesPerSecond,
        Bend = before.Way == Vector2.Zero ? Vector2.Zero : ((Place - before.Place) * FramesPerSecond - before.Way) * FramesPerSecond,
        Swing = (Arm - before.Arm) * FramesPerSecond,
    };

    public Sight In(float seconds)
    {
        var bending = MathF.Min(seconds, CurvePredictionSeconds);
        return this with { Place = Place + Way * seconds + Bend * (bending * bending / 2), Arm = Arm + Swing * seconds };
    }

    /// <summary>Returns the point of the arm that is nearest to the place, from 0 at its beginning to 1 at its end.</summary>
    public float ProjectOntoArm(Vector2 place) => Arm == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - Place, Arm) / Arm.LengthSquared(), 0, 1);

    /// <summary>Returns from where to where the thing covers a horizontal line at this height. If Right is less than Left, it covers nothing.</summary>
    /// <param name="margin">How far above and below the line the thing counts as well.</param>
    public (float Left, float Right) GetHorizontalSpan(float height, float margin)
    {
        margin += Radius;
        var (from, to) = (Place.Y - height, Place.Y + Arm.Y - height);
        if (MathF.Min(from, to) >= margin || MathF.Max(from, to) <= -margin)
            return (0, -1);
        var (first, last) = Arm.Y == 0 ? (0, 1) : (Math.Clamp((-margin - from) / Arm.Y, 0, 1), Math.Clamp((margin - from) / Arm.Y, 0, 1));
        var (left, right) = (Place.X + Arm.X * first, Place.X + Arm.X * last);
        return (MathF.Min(left, right) - Radius, MathF.Max(left, right) + Radius);
    }
}
