namespace Proj_pavik;

/// <summary>Attaches the visible effects of shields to their ship.</summary>
internal static class ShieldEffect
{
    /// <summary>Creates the effect of a shield, hidden at first. If its template was not loaded, writes a log line and returns null.</summary>
    public static SceneObject? CreateHidden(string path, SceneObject owner, Vector3 position, float scale)
    {
        var effect = AssetLoader.Instance.LoadFormDic(path, position, new Vector3(scale), owner.Transform);
        effect?.SetActive(false);
        return effect;
    }
}
