namespace Proj_pavik;

/// <summary>What the player has chosen, by name; what was never chosen is 0.</summary>
public sealed class SetDataManager : Singleton<SetDataManager>
{
    private readonly DataRegister choices = new();

    public int GetData(string key) => choices.GetValue(key, 0);

    public void SetData(string key, int value) => choices.SetData(key, value);
}
