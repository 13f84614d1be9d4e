namespace Ferrox;

/// <summary>Keeps unused copies of packed templates by name, so that they can be used again.</summary>
public sealed class GameObjectPool
{
    private readonly Dictionary<string, Queue<SceneObject>> pooledObjects = [];

    public static GameObjectPool GetInstance() => PerGame<GameObjectPool>.Instance;

    /// <summary>Returns an unused copy of the template, or creates a new copy; null if there is no such template.</summary>
    /// <param name="folder">The folder of the template, with a slash at the end.</param>
    public SceneObject? GetObj(string name, Vector3 position, string folder)
    {
        // Skips unused copies that were destroyed together with their scene.
        while (pooledObjects.GetValueOrDefault(name)?.TryDequeue(out var idle) == true)
        {
            if (!idle.IsAlive())
                continue;
            idle.SetActive(true);
            idle.Transform.Position = position;
            return idle;
        }

        var made = PackedAssets.Load<SceneObject>(folder + name)?.Clone(position, Quaternion.Identity);
        if (made is not null)
            made.Name = name;
        return made;
    }

    public void RecycleObj(SceneObject target)
    {
        target.SetActive(false);
        if (!pooledObjects.TryGetValue(target.Name, out var idle))
        {
            idle = [];
            pooledObjects.Add(target.Name, idle);
        }

        idle.Enqueue(target);
    }
}
