namespace Proj_pavik;

/// <summary>A piece of equipment as it is saved.</summary>
public sealed class UserEquipmentData
{
    public int EQID;
    public int ConfigID;
    public int[] ExtraEP = [];
    public int Rank;
    public int Level;
    public int curExp;
}
