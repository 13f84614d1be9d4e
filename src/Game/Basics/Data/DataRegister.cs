namespace Proj_pavik;

/// <summary>Whole numbers by name: the counters and flags of the player, of a day, of a battle.</summary>
public sealed class DataRegister
{
    private OrderedDictionary<string, int> values = [];

    public DataRegister() { }

    public DataRegister(List<stringIntKV>? saved) => InitDictionary(saved);

    /// <summary>Takes the place of all values; without a list they stay.</summary>
    public void InitDictionary(List<stringIntKV>? saved)
    {
        if (saved is null)
            return;
        values = [];
        foreach (var entry in saved.OfType<stringIntKV>())
            SetData(entry.n, entry.v);
    }

    public int GetValue(string key, int defaultValue) => values.GetValueOrDefault(key, defaultValue);

    /// <summary>Nothing happens without a key.</summary>
    public void SetData(string? key, int value)
    {
        if (key is not null)
            values[key] = value;
    }

    /// <summary>Stops at the largest number there is, rather than beginning again below 0.</summary>
    public void AddData(string key, int amount) => values[key] = (int)Math.Clamp((long)GetValue(key, 0) + amount, int.MinValue, int.MaxValue);

    public void ClearAll() => values.Clear();

    /// <summary>What is saved: all that is not 0, in the order in which it first came.</summary>
    public List<stringIntKV> ToArray() => [.. values.Where(static pair => pair.Value != 0).Select(static pair => new stringIntKV(pair.Key, pair.Value))];

    public void LogAll()
    {
        foreach (var (key, value) in values)
            Log.Error($"{key}:{value}");
    }
}
