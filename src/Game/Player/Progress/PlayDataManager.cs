namespace Proj_pavik;

/// <summary>The player's lasting progress: counters and states by name.</summary>
public sealed partial class PlayDataManager : Singleton<PlayDataManager>
{
    // Nobody is sent into a first battle before there are any.
    private readonly DataRegister register = new([new stringIntKV("FirstPlayGame", 1)]);

    public void OnInit(PlayData_Save? saved, bool isNewSave) { }

    public PlayData_Save OnSave() => new();

    public int GetData(string key) => register.GetValue(key, 0);

    public void SetData(string key, int value) => register.SetData(key, value);

    public void AddData(string key, int amount) => register.AddData(key, amount);
}
