namespace Proj_pavik;

/// <summary>Shows where an attack will land before it does.</summary>
public static class WarnlineCtrl
{
    private const string LineFolder = "Bullet/";

    /// <summary>Shows a warning line that disappears by itself. Returns an empty object if the table has no such row.</summary>
    /// <param name="position">The position in the parent, or in the world without a parent.</param>
    public static SceneObject CreateLine(int id, Vector3 eulerAngles, Vector3 position, Transform? parent)
    {
        if (CreateLineNotDestroy(id, eulerAngles, position, parent) is not { } line)
            return new SceneObject(nameof(Warnline), parent);
        line.Destroy(WarnlineDictionary.GetParam(id)!.aliveTime);
        return line;
    }

    /// <summary>Shows a warning line that the caller has to remove. Returns null if the table has no such row.</summary>
    /// <inheritdoc cref="CreateLine"/>
    public static SceneObject? CreateLineNotDestroy(int id, Vector3 eulerAngles, Vector3 position, Transform? parent)
    {
        if (!WarnlineDictionary.QueryObject(id) || WarnlineDictionary.GetParam(id) is not { } row)
            return null;
        var line = AssetLoader.Instance.LoadFormDic(LineFolder + row.name, position, new Vector3(row.scale), parent);
        if (line is not null)
            line.Transform.LocalEulerAngles = eulerAngles;
        return line;
    }
}
