namespace Ferrox;

/// <summary>Copies of packed templates, kept by name for the next who needs one.</summary>
public sealed class GameObjectPool
{
    private readonly Dictionary<string, Queue<SceneObject>> pooledObjects = [];

    public static GameObjectPool GetInstance() => PerGame<GameObjectPool>.Instance;

    /// <summary>None when there is no such template.</summary>
    /// <param name="folder">Of the template, with a slash at the end.</param>
    public SceneObject? GetObj(string name, Vector3 position, string folder)
    {
        // Some went with their scene.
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
            pooledObjects.Add(target.Name, idle = []);
        idle.Enqueue(target);
    }
}
