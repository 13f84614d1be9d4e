namespace Ferrox;

/// <summary>Several loads for which code can wait together, with either kind of loader.</summary>
/// <param name="onProgress">Called after each load, with the progress of the whole group from 0 to 1.</param>
public sealed class ResLoadGroup(Action<float>? onProgress)
{
    private bool allDone;

    /// <summary>The loads. The keys are the locations in lower case.</summary>
    public Dictionary<string, ResLoadOne> LoadDict { get; } = [];

    /// <summary>Adds a location and starts its load. A location that was already added is not loaded again.</summary>
    public void AddResLoad(string location)
    {
        location = location.ToLowerInvariant();
        if (!LoadDict.ContainsKey(location))
            LoadDict.Add(location, new ResLoadOne(this, location));
    }

    /// <summary>Waits until every load has ended, including those that fail.</summary>
    public async Task WaiteComplete()
    {
        CountCompleteAndUpdateAllDone();
        while (!allDone)
            await Task.Yield();
    }

    public void OnLoadComplete(string location, AssetHandle handle)
    {
        var complete = CountCompleteAndUpdateAllDone();
        onProgress?.Invoke((float)complete / LoadDict.Count);
    }

    private int CountCompleteAndUpdateAllDone()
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
