namespace Proj_pavik;

/// <summary>Rotates its object all the time, starting at a random angle.</summary>
public sealed class AutoRotSelf : Component
{
    /// <summary>The lowest and the highest angle at which the rotation can start.</summary>
    public Vector2 StartAngle;

    /// <summary>The speed of the rotation about each axis, in degrees per second.</summary>
    public Vector3 Angle;

    /// <summary>Whether the object turns about the axes of the world instead of its own.</summary>
    public bool UsesWorldAxes;

    protected override void OnEnabled() => Transform.LocalEulerAngles = new Vector3(0, 0, Randomness.Shared.Range(StartAngle.X, StartAngle.Y));

    protected override void OnFrame()
    {
        if (Angle == Vector3.Zero)
            return;
        var turn = Angle * Time.Delta;
        if (UsesWorldAxes)
            Transform.Rotation = Quaternion.Normalize(Rotations.FromEuler(turn) * Transform.Rotation);
        else
            Transform.Rotate(turn);
    }
}
