using System.Globalization;

namespace Proj_pavik;

/// <summary>The health bar of a ship. It moves with the ship, but does not turn with it.</summary>
public sealed class ShipHPCtr : Component
{
    /// <summary>Up to this percentage, the ship has little health left.</summary>
    public const float LowHealthPercent = 30;

    private const float FrontBarAnimationSeconds = 0.6f;
    private const float BackBarAnimationSeconds = 1;

    public SceneObject? HP;

    /// <summary>A second bar, which follows the first one more slowly.</summary>
    public SceneObject? HP_A;

    public TextMesh? HP_Text;

    /// <summary>The colour of the front bar while little health is left. If this colour is transparent, the bar keeps its own.</summary>
    public Color LowColor;

    private SpriteRenderer? frontBar;
    private Color frontColor;
    private Renderer? backBar;
    private Transform? followTarget;
    private Vector3 followOffset;
    private float targetPercent = 100;
    private float frontFrom = 100;
    private float frontElapsed;
    private bool frontRunning;
    private float backTarget = 100;
    private float backFrom = 100;
    private float backElapsed;
    private bool backRunning;

    public void OnHPPrecentChange(float percent)
    {
        targetPercent = backTarget = percent;
        frontRunning = true;
        if (HP_Text is null)
            return;

        // The text never shows 0%, and is placed at the end of the bar.
        percent = Math.Max(percent, 1);
        HP_Text.Content = percent.ToString("f0", CultureInfo.InvariantCulture) + "%";
        if (HP_Text.Transform.Parent is { } label)
            label.LocalPosition = new Vector3(percent * 0.01f - 0.5f, 0.35f, 0);
    }

    protected override void OnCreated()
    {
        frontBar = HP?.GetComponent<SpriteRenderer>();
        frontColor = frontBar?.Color ?? default;
        backBar = HP_A?.GetComponent<Renderer>();
        SetFrontBarPercent(100);
        SetBackBarPercent(100);
    }

    protected override void OnStarted()
    {
        followTarget = Transform.Parent?.Parent ?? Transform.Parent;
        if (followTarget is null)
            return;
        Transform.SetParent(null);
        followOffset.Y = Transform.Position.Y - followTarget.Position.Y;
    }

    protected override void OnFrame()
    {
        if (followTarget is not null)
        {
            if (!followTarget.IsAlive())
            {
                SceneObject.Destroy();
                return;
            }

            Transform.Position = followTarget.Position + followOffset;
        }

        if (frontRunning)
            UpdateFrontBar();
        if (backRunning && backFrom != backTarget)
            UpdateBackBar();
    }

    private void UpdateFrontBar()
    {
        frontElapsed += Time.Delta;
        if (frontElapsed < FrontBarAnimationSeconds)
        {
            SetFrontBarPercent(float.Lerp(frontFrom, targetPercent, frontElapsed / FrontBarAnimationSeconds));
            return;
        }

        SetFrontBarPercent(targetPercent);
        frontElapsed = 0;
        frontRunning = false;
        backRunning = true;
        frontFrom = targetPercent;
    }

    private void UpdateBackBar()
    {
        backElapsed += Time.Delta;
        if (backElapsed < BackBarAnimationSeconds)
        {
            SetBackBarPercent(float.Lerp(backFrom, backTarget, backElapsed / BackBarAnimationSeconds));
            return;
        }

        backElapsed = 0;
        backRunning = false;
        backFrom = backTarget;
        SetBackBarPercent(backTarget);
    }

    private void SetFrontBarPercent(float percent)
    {
        frontBar?.ShaderValues.SetFloat(BarShaderValueNames.Progress, percent * 0.01f);
        if (LowColor.A > 0)
            frontBar?.Color = percent > LowHealthPercent ? frontColor : LowColor;
    }

    // The back bar fades while it moves to its new value.
    private void SetBackBarPercent(float percent)
    {
        backBar?.ShaderValues.SetFloat(BarShaderValueNames.Progress, percent * 0.01f);
        backBar?.ShaderValues.SetFloat(BarShaderValueNames.Opacity, backTarget == backFrom ? 1 : (backTarget - percent) / (backTarget - backFrom));
    }
}
