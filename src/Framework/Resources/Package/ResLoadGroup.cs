namespace Ferrox;

/// <summary>Several loads that are waited for as one, through whichever loader family is in use.</summary>
/// <param name="onProgress">Takes the share that is complete, after each of them.</param>
public sealed class ResLoadGroup(Action<float>? onProgress)
{
    private bool allDone;

    /// <summary>By location in lower case.</summary>
    public Dictionary<string, ResLoadOne> LoadDict { get; } = [];

    /// <summary>A location that is there already is not loaded again.</summary>
    public void AddResLoad(string location)
    {
        location = location.ToLowerInvariant();
        if (!LoadDict.ContainsKey(location))
            LoadDict.Add(location, new ResLoadOne(this, location));
    }

    /// <summary>Ends when every load has, also those that failed.</summary>
    public async Task WaiteComplete()
    {
        CountComplete();
        while (!allDone)
            await Task.Yield();
    }

    public void OnLoadComplete(string location, AssetHandle handle)
    {
        var complete = CountComplete();
        onProgress?.Invoke((float)complete / LoadDict.Count);
    }

    private int CountComplete()
    {
        var complete = LoadDict.Values.Count(static load => load.IsComplete);
        allDone = complete == LoadDict.Count;
        return complete;
    }

    /// <summary>One load of a group.</summary>
    public sealed class ResLoadOne
    {
        private readonly AssetHandle handle;

        internal ResLoadOne(ResLoadGroup group, string location)
            => handle = GameContent.Load(location, loaded => group.OnLoadComplete(location, loaded));

        internal bool IsComplete => handle.IsDone;
    }
}
