namespace Proj_pavik;

/// <summary>Shows several pictures in turn, with an effect of sparks at each change.</summary>
public sealed class IconSwitch : Component
{
    public string[] sprits = [];

    /// <summary>How long each picture is shown, in seconds.</summary>
    public float switch_time;

    public SceneObject? eff;
    public ParticleSystem? particle;
    public Image img = null!;

    private int spriteIndex;
    private float secondsUntilSwitch;

    private bool HasSeveralSprites => sprits.Length > 1;

    protected override void OnStarted() => eff?.SetActive(HasSeveralSprites);

    protected override void OnFrame()
    {
        secondsUntilSwitch -= Time.Delta;
        if (secondsUntilSwitch > 0 || sprits.Length == 0)
            return;
        secondsUntilSwitch = switch_time;
        spriteIndex = (spriteIndex + 1) % sprits.Length;
        img.SetSpriteAuto(sprits[spriteIndex]);
        if (HasSeveralSprites)
            particle?.Play();
    }
}
