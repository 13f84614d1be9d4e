namespace Proj_pavik;

/// <summary>Lets the light on its image go on while the game is paused.</summary>
public sealed class ShaderPauseTime : Component
{
    protected override void OnFrame() => GetComponent<Image>()?.OwnMaterial.Values.SetFloat("_pauseTime", Time.Scale == 0 ? Time.RealNow : 0);
}
