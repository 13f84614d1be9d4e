namespace Proj_pavik;

/// <summary>The player's lasting numbers by name; one that was never set is 0.</summary>
public sealed class PlayDataControl : RichControlBase<PlayDataControl>
{
    private static PlayDataManager Store => PlayDataManager.Instance;

    public int GetData(string key) => Store.GetData(key);

    public void SetData(string key, int value) => Store.SetData(key, value);

    public void AddData(string key, int value) => Store.AddData(key, value);
}
