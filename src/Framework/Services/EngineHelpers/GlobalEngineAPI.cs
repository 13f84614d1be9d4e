namespace Ferrox;

/// <summary>Copies and destroys scene objects. Destroy ignores an object that is null or already destroyed.</summary>
public static class GlobalEngineAPI
{
    /// <param name="delay">The scaled seconds until the object is destroyed.</param>
    public static void Destroy(SceneObject? target, float delay = 0)
    {
        if (target.IsAlive())
            target.Destroy(delay);
    }

    public static SceneObject Instantiate(SceneObject template) => template.Clone();

    public static SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion rotation) => template.Clone(position, rotation);

    /// <summary>Creates an active or inactive copy, whatever the state of the template. The components of an inactive copy do not run yet.</summary>
    /// <param name="clone">Clones the template and places the copy. If this is null, the copy is at the top of the active scene.</param>
    public static SceneObject Instantiate(SceneObject template, bool active, Func<SceneObject, SceneObject>? clone = null)
    {
        var wasActive = template.ActiveSelf;
        template.SetActive(active);
        var copy = clone?.Invoke(template) ?? template.Clone();
        template.SetActive(wasActive);
        return copy;
    }

    /// <summary>Clones the component's object and returns the clone's component.</summary>
    public static T Instantiate<T>(T template) where T : Component => Instantiate(template.SceneObject).GetComponent<T>()!;

    public static T Instantiate<T>(T template, Vector3 position, Quaternion rotation) where T : Component
        => Instantiate(template.SceneObject, position, rotation).GetComponent<T>()!;
}
