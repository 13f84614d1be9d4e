namespace Proj_pavik;

/// <summary>Keeps the animated light on its image moving while the game is paused.</summary>
public sealed class ShaderPauseTime : Component
{
    protected override void OnFrame() => GetComponent<Image>()?.OwnMaterial.ShaderValues.SetFloat("_pauseTime", Time.Scale == 0 ? Time.RealSeconds : 0);
}
