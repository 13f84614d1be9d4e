namespace Ferrox;

/// <summary>Creates the nodes for the interface or for the scene. Each node is created when it is first needed, and again after it was destroyed.</summary>
public abstract class AudioNodeManager
{
    private readonly Dictionary<AudioCompositeType, AudioCompositeBase> nodes = [];

    public void StopAll()
    {
        foreach (var type in nodes.Keys.ToArray())
            Stop(type);
    }

    public void PauseAll(bool isPaused)
    {
        foreach (var node in nodes.Values)
            node.Pause(isPaused);
    }

    public void PauseParallerNode(bool isPaused) => Find(AudioCompositeType.Parallel)?.Pause(isPaused);

    protected void Stop(AudioCompositeType type)
    {
        // The node is removed, because it would otherwise keep its music in memory.
        if (nodes.Remove(type, out var node) && node.IsAlive)
            AudioManager.Instance.DestroyNode(node.GetNodeId());
    }

    protected AudioCompositeBase? Find(AudioCompositeType type) => nodes.TryGetValue(type, out var node) && node.IsAlive ? node : null;

    /// <summary>Finds or creates the node of this kind; null for an unknown kind.</summary>
    protected AudioCompositeBase? FindOrCreate(AudioCompositeType type)
    {
        if (Find(type) is { } known)
            return known;
        if (AudioManager.Instance.CreateNode(type) is not { } made)
            return null;
        return nodes[type] = made;
    }
}
