namespace Proj_pavik;

/// <summary>Fades a ship in. Its health bar only appears at the end.</summary>
public sealed class ShipFadeCtr : Component
{
    /// <summary>Whether the ship fades in by itself, as soon as this component starts.</summary>
    public bool AutoToShow;

    public float endShowTime;

    private readonly List<Renderer> renderers = [];

    /// <summary>The health bar that was hidden for the time of the fade, if the ship had one.</summary>
    private SceneObject? hiddenBar;
    private float fadeElapsed;
    private bool isFading;

    /// <param name="seconds">How long the fade takes; 0 keeps the last duration.</param>
    public void SetFadeShow(float seconds)
    {
        if (seconds != 0)
            endShowTime = seconds;
        fadeElapsed = 0;
        isFading = true;
        renderers.Clear();
        SceneObject.GetComponentsInChildren(renderers, includeInactive: true);
        HideHealthBar();
        SetOpacity(0);
    }

    /// <summary>Makes the ship fully visible.</summary>
    public void ResetFade()
    {
        isFading = false;
        hiddenBar = null;
        SetOpacity(1);
    }

    protected override void OnStarted()
    {
        if (AutoToShow)
            SetFadeShow(endShowTime);
    }

    protected override void OnFrame()
    {
        if (!isFading)
            return;
        fadeElapsed += Time.Delta;
        isFading = fadeElapsed < endShowTime;
        SetOpacity(isFading ? fadeElapsed / endShowTime : 1);
        if (!isFading && hiddenBar.IsAlive())
            hiddenBar.SetActive(true);
    }

    private void HideHealthBar()
    {
        if (GetComponentInParent<ShipView>(includeInactive: true)?.HP_GO is not { ActiveSelf: true } bar)
            return;
        hiddenBar = bar;
        bar.SetActive(false);
    }

    private void SetOpacity(float opacity)
    {
        foreach (var renderer in renderers)
            renderer.ShaderValues.SetColor(ShaderValues.TintName, new Color(1, 1, 1, opacity));
    }
}
