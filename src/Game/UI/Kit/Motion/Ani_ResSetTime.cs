namespace Proj_pavik;

/// <summary>Starts a sprite-sheet animation again whenever its object is shown, each time with a random rotation and a slightly different size.</summary>
public sealed class Ani_ResSetTime : Component
{
    private const int FullTurnDegrees = 360;

    public SpriteRenderer m_renderer = null!;

    /// <summary>The smallest and the largest random size, which are multiplied by <see cref="ScaleFac"/>.</summary>
    public Vector2 Scale = new(0.9f, 1.1f);

    public float ScaleFac = 1;

    internal static void RandomizeRotationAndScale(Transform target, Vector2 scale, float factor)
    {
        target.LocalEulerAngles = new Vector3(0, 0, Randomness.Shared.Range(0, FullTurnDegrees));
        target.LocalScale = new Vector3(factor * Randomness.Shared.Range(scale.X, scale.Y));
    }

    protected override void OnEnabled()
    {
        m_renderer.ShaderValues.SetFloat("_StartTime", Time.SecondsSinceSceneLoad);
        RandomizeRotationAndScale(Transform, Scale, ScaleFac);
    }
}
