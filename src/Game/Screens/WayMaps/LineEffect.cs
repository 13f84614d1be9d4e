namespace Proj_pavik;

/// <summary>The line from one marker to the next, drawn as a row of lights.</summary>
public sealed class LineEffect : Component
{
    private const float EffectDepth = -5;
    private const float EffectSeconds = 0.15f;

    private static readonly Color LitColor = Color.FromBytes(255, 227, 166, 220);
    private static readonly Color DarkColor = Color.FromBytes(157, 180, 255, 150);

    public SpriteRenderer Lights = null!;

    private Transform? effect;

    public void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    public void SetLit(bool isLit) => Lights.Color = isLit ? LitColor : DarkColor;

    /// <summary>Shows the line, and lets a light run along it.</summary>
    public void StartEffect()
    {
        SetActive(true);
        effect ??= Transform.Find("effect");
        if (effect is null)
            return;
        effect.SceneObject.SetActive(true);
        effect.TweenLocalZ(EffectDepth, EffectSeconds).OnFinished(() => effect.SceneObject.SetActive(false));
    }
}
