namespace Proj_pavik;

/// <summary>Gives its object a random size each time it is shown.</summary>
public sealed class AutoScaleSelf : Component
{
    /// <summary>The lowest and the highest scale that the object can get.</summary>
    public Vector2 StartAngle;

    protected override void OnEnabled() => Transform.LocalScale = new Vector3(Randomness.Shared.Range(StartAngle.X, StartAngle.Y));
}
