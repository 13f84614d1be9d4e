namespace Ferrox;

/// <summary>Hides and shows objects by their scale, so that they go on running while hidden.</summary>
public static class ExtensionMethods
{
    /// <summary>Hides the object with the scale 0, or shows it with the scale 1, whatever it was before. Both activate the object.</summary>
    public static void SetVisible(this SceneObject target, bool visible)
    {
        target.SetActive(true);
        target.Transform.LocalScale = visible ? Vector3.One : Vector3.Zero;
    }

    public static bool IsVisible(this SceneObject target) => !Vectors.AreNearlyEqual(target.Transform.LocalScale, Vector3.Zero);

    public static void ResetTransformation(this Transform transform)
    {
        transform.Position = Vector3.Zero;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }
}
