namespace Proj_pavik;

/// <summary>A dictionary of whole numbers by name. It stores counters and flags, for instance of the player, of a day or of a battle.</summary>
public sealed class DataRegister
{
    private OrderedDictionary<string, int> values = [];

    public DataRegister() { }

    public DataRegister(List<stringIntKV>? saved) => InitDictionary(saved);

    /// <summary>Replaces all values by those of the list. If the list is null, nothing changes.</summary>
    public void InitDictionary(List<stringIntKV>? saved)
    {
        if (saved is null)
            return;
        values = [];
        foreach (var entry in saved.OfType<stringIntKV>())
            SetData(entry.n, entry.v);
    }

    public int GetValue(string key, int defaultValue) => values.GetValueOrDefault(key, defaultValue);

    /// <summary>Sets a value. Without a key, nothing happens.</summary>
    public void SetData(string? key, int value)
    {
        if (key is not null)
            values[key] = value;
    }

    /// <summary>Adds to a value. A sum that is too large for an int is limited to the largest int instead of becoming negative.</summary>
    public void AddData(string key, int amount) => values[key] = (int)Math.Clamp((long)GetValue(key, 0) + amount, int.MinValue, int.MaxValue);

    public void ClearAll() => values.Clear();

    /// <summary>Returns all values for saving, except those that are 0, in the order in which they were first set.</summary>
    public List<stringIntKV> ToArray() => [.. values.Where(static pair => pair.Value != 0).Select(static pair => new stringIntKV(pair.Key, pair.Value))];

    public void LogAll()
    {
        foreach (var (key, value) in values)
            Log.Error($"{key}:{value}");
    }
}
