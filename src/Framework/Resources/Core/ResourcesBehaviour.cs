namespace Ferrox.Resources;

/// <summary>The component that runs the routines of <see cref="ResourcesModule"/>. They end when it is destroyed.</summary>
public sealed class ResourcesBehaviour : Component
{
    protected override void OnCreated() => Runtime.Current.Scenes.KeepAlive(SceneObject);
}
