namespace Proj_pavik;

/// <summary>The player's choices as they are saved.</summary>
public sealed class SetData_Save
{
    public List<stringIntKV>? stringIntKVList;
    public long lastEnergyRecovryTime;
}
