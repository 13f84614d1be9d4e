namespace Proj_pavik;

/// <summary>Lets a part of a panel with <see cref="AutoFringe"/> reach the edge of the screen all the same.</summary>
public sealed class AutoIgnoreFringe : Component
{
    protected override void OnStarted() => AutoFringe.GlobalPhoneFringe?.Inset(SceneObject.RectTransform, -1);
}
