namespace Ferrox;

/// <summary>Creates and destroys copies of interface templates for object pools.</summary>
public static class UIFormHelper
{
    public static SceneObject InstantiateUIForm(SceneObject asset) => GlobalEngineAPI.Instantiate(asset);

    /// <param name="asset">The template of the instance. It is not destroyed.</param>
    public static void ReleaseUIForm(SceneObject? asset, SceneObject instance) => GlobalEngineAPI.Destroy(instance);
}
