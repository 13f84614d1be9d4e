namespace Proj_pavik;

/// <summary>Lets a ship that is drawn by meshes flash when it is hit. Each hit starts the flash again.</summary>
public sealed class BeAttackChangeColor : Component
{
    private const string AddedLightValueName = "_Black";

    public MeshRenderer[] meshRenderers = [];

    /// <summary>The light that a hit adds at first.</summary>
    public Color HittedColor = new(1, 1, 1, 0);

    /// <summary>How many seconds one flash takes.</summary>
    public float changeColorTime = 0.33f;

    private float flashTimer;
    private bool isFlashing;

    public void SetBeAttack()
    {
        isFlashing = true;
        flashTimer = 0;
    }

    protected override void OnFrame()
    {
        if (!isFlashing)
            return;
        flashTimer += Time.Delta;
        isFlashing = flashTimer < changeColorTime;
        SetLight(isFlashing ? Color.Lerp(HittedColor, Color.Transparent, flashTimer / changeColorTime) : Color.Transparent);
    }

    protected override void OnDisabled() => SetLight(Color.Transparent);

    private void SetLight(Color light)
    {
        foreach (var renderer in meshRenderers)
            renderer.ShaderValues.SetColor(AddedLightValueName, light);
    }
}
