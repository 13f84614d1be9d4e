namespace Proj_pavik;

/// <summary>Turns its object all the time, from a chance angle on.</summary>
public sealed class AutoRotSelf : Component
{
    /// <summary>The lowest and highest angle that it begins with.</summary>
    public Vector2 StartAngle;

    /// <summary>Degrees a second about each axis.</summary>
    public Vector3 Angle;

    /// <summary>Turns about the world's axes, not about its own.</summary>
    public bool IsInWorld;

    protected override void OnEnabled() => Transform.LocalEulerAngles = new Vector3(0, 0, Randomness.Shared.Range(StartAngle.X, StartAngle.Y));

    protected override void OnFrame()
    {
        if (Angle == Vector3.Zero)
            return;
        var turn = Angle * Time.Delta;
        if (IsInWorld)
            Transform.Rotation = Quaternion.Normalize(Rotations.FromEuler(turn) * Transform.Rotation);
        else
            Transform.Rotate(turn);
    }
}
