namespace Proj_pavik;

/// <summary>The player's lasting progress: counters and states by name.</summary>
public sealed partial class PlayDataManager : Singleton<PlayDataManager>
{
    private DataRegister register = new();

    public void OnInit(PlayData_Save? saved, bool isNewSave) => register = new DataRegister(saved?.stringIntKVList);

    public PlayData_Save OnSave() => new() { stringIntKVList = register.ToArray() };

    public int GetData(string key) => register.GetValue(key, 0);

    public void SetData(string key, int value) => register.SetData(key, value);

    public void AddData(string key, int amount) => register.AddData(key, amount);
}
