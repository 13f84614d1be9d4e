namespace Proj_pavik;

/// <summary>Lets a part of a panel reach the edge of the screen, although <see cref="AutoFringe"/> keeps the panel away from the notch.</summary>
public sealed class AutoIgnoreFringe : Component
{
    protected override void OnStarted() => AutoFringe.GlobalPhoneFringe?.InsetPanel(SceneObject.RectTransform, -1);
}
