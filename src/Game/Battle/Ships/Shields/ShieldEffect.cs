namespace Proj_pavik;

/// <summary>Hangs what shields look like on their ship.</summary>
internal static class ShieldEffect
{
    /// <summary>Hidden at first; none, and one log line, when its template was not loaded.</summary>
    public static SceneObject? Make(string path, SceneObject owner, Vector3 position, float scale)
    {
        var effect = AssetLoader.Instance.LoadFormDic(path, position, new Vector3(scale), owner.Transform);
        effect?.SetActive(false);
        return effect;
    }
}
