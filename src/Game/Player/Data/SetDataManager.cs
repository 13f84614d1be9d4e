/*
 * Keeps its numbers in a DataRegister, which OnInit builds from the saved list and OnSave writes
 * out again. OnInit replaces the whole register, so values set before it are lost.
 */
namespace Proj_pavik;

/// <summary>Stores the player's settings and choices, and some collected things, as numbers by name.</summary>
public sealed class SetDataManager : Singleton<SetDataManager>
{
    private DataRegister register = new();

    public long LastEnergyRecovryTime { get; set; }

    /// <summary>
    /// Without a save, the recovery time is 0. The first ship is set last, so that it goes into the
    /// new register.
    /// </summary>
    public void OnInit(SetData_Save? saved, bool isNewSave)
    {
        register = new DataRegister(saved?.stringIntKVList);
        LastEnergyRecovryTime = saved?.lastEnergyRecovryTime ?? 0;
        if (isNewSave)
            SetData(GlobalConst.SetShip1, UserDataManager.FirstShipId);
    }

    public SetData_Save OnSave() => new() { stringIntKVList = register.ToArray(), lastEnergyRecovryTime = LastEnergyRecovryTime };

    public int GetData(string key, int defaultValue = 0) => register.GetValue(key, defaultValue);

    public void SetData(string key, int value) => register.SetData(key, value);

    public void AddData(string key, int amount) => register.AddData(key, amount);
}
