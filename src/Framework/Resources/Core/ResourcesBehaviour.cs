namespace Ferrox.Resources;

/// <summary>Hosts the loads of assets, which end with it.</summary>
public sealed class ResourcesBehaviour : Component
{
    protected override void OnCreated() => Runtime.Current.Scenes.KeepAlive(SceneObject);
}
