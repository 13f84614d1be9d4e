namespace Ferrox;

/// <summary>Hands the nodes of one kind of caller out; each is made when it is first wanted, and again after its end.</summary>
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
        // Kept here, it would keep its music in memory.
        if (nodes.Remove(type, out var node) && node.IsAlive)
            AudioManager.Instance.DestroyNode(node.GetNodeId());
    }

    protected AudioCompositeBase? Find(AudioCompositeType type) => nodes.TryGetValue(type, out var node) && node.IsAlive ? node : null;

    /// <summary>None for a kind that there is not.</summary>
    protected AudioCompositeBase? FindOrMake(AudioCompositeType type)
    {
        if (Find(type) is { } known)
            return known;
        if (AudioManager.Instance.CreateNode(type) is not { } made)
            return null;
        return nodes[type] = made;
    }
}
