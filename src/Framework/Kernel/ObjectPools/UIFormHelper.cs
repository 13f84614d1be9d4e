namespace Ferrox;

/// <summary>Makes and destroys the copies that pools of interface forms hand out.</summary>
public static class UIFormHelper
{
    public static SceneObject InstantiateUIForm(SceneObject asset) => GlobalEngineAPI.Instantiate(asset);

    /// <param name="asset">What the instance was copied from; it stays.</param>
    public static void ReleaseUIForm(SceneObject? asset, SceneObject instance) => GlobalEngineAPI.Destroy(instance);
}
