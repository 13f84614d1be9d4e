namespace Ferrox;

/// <summary>Shows its object in test builds only.</summary>
public sealed class ReleaseVerSwitch : Component
{
    protected override void OnStarted() => SceneObject.SetActive(!GlobalData.IsReleaseVersion);
}
