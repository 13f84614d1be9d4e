namespace Proj_pavik;

/// <summary>The player's lasting numbers by name; one that was never set is 0.</summary>
public sealed class PlayDataControl : RichControlBase<PlayDataControl>
{
    // Nobody is sent into a first battle before there are any.
    private readonly Dictionary<string, int> valueByKey = new() { ["FirstPlayGame"] = 1 };

    public int GetData(string key) => valueByKey.GetValueOrDefault(key);

    public void SetData(string key, int value) => valueByKey[key] = value;

    public void AddData(string key, int value) => SetData(key, GetData(key) + value);
}
