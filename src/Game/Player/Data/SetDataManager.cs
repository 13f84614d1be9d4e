namespace Proj_pavik;

/// <summary>What the player has chosen and collected, by name.</summary>
public sealed class SetDataManager : Singleton<SetDataManager>
{
    private readonly DataRegister register = new();

    public void OnInit(SetData_Save? saved, bool isNewSave) { }

    public SetData_Save OnSave() => new();

    public int GetData(string key, int defaultValue = 0) => register.GetValue(key, defaultValue);

    public void SetData(string key, int value) => register.SetData(key, value);
}
