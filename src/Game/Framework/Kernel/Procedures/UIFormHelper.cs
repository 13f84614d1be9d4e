namespace Ferrox;

/// <summary>Makes and destroys the copies that pools of interface forms hand out.</summary>
public static class UIFormHelper
{
    public static SceneObject InstantiateUIForm(SceneObject asset) => asset.Clone();

    public static void ReleaseUIForm(SceneObject asset, SceneObject instance) => instance.Destroy();
}
