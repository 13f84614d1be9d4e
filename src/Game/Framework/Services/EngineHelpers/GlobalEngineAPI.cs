namespace Ferrox;

/// <summary>Copies and destroys scene objects, whether or not they are still there.</summary>
public static class GlobalEngineAPI
{
    /// <param name="delay">In scaled seconds.</param>
    public static void Destroy(SceneObject? target, float delay = 0)
    {
        if (target.IsAlive())
            target.Destroy(delay);
    }

    public static SceneObject Instantiate(SceneObject template) => template.Clone();

    public static SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion rotation) => template.Clone(position, rotation);

    /// <summary>Clones the component's object and returns the clone's component.</summary>
    public static T Instantiate<T>(T template) where T : Component => Instantiate(template.SceneObject).GetComponent<T>()!;

    public static T Instantiate<T>(T template, Vector3 position, Quaternion rotation) where T : Component
        => Instantiate(template.SceneObject, position, rotation).GetComponent<T>()!;
}
