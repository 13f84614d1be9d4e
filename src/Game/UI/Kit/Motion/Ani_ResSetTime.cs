namespace Proj_pavik;

/// <summary>Plays the pictures of a sheet from the first one whenever its object is shown, each time turned and sized a little differently.</summary>
public sealed class Ani_ResSetTime : Component
{
    private const int FullTurn = 360;

    public SpriteRenderer m_renderer = null!;

    /// <summary>The lowest and highest size, times <see cref="ScaleFac"/>.</summary>
    public Vector2 Scale = new(0.9f, 1.1f);

    public float ScaleFac = 1;

    internal static void Vary(Transform target, Vector2 scale, float factor)
    {
        target.LocalEulerAngles = new Vector3(0, 0, Randomness.Shared.Range(0, FullTurn));
        target.LocalScale = new Vector3(factor * Randomness.Shared.Range(scale.X, scale.Y));
    }

    protected override void OnEnabled()
    {
        m_renderer.Values.SetFloat("_StartTime", Time.SinceSceneLoaded);
        Vary(Transform, Scale, ScaleFac);
    }
}
