namespace Proj_pavik;

/// <summary>A piece of equipment that the player has.</summary>
public sealed class EquipmentRunTimeData
{
    /// <summary>Its number among all pieces that the player ever had.</summary>
    public int EQID;

    /// <summary>It is worn.</summary>
    public bool isEquip;

    public readonly Equipment equipment;

    /// <summary>The power that it gives.</summary>
    public int Rank;

    public int Level;

    /// <summary>Towards the next level.</summary>
    public int curExp;

    public int maxExtraRankVal;
    public int minExtraRankVal;
    public int[] ExtraRanks = [];

    /// <summary>A new piece.</summary>
    public EquipmentRunTimeData(Equipment row)
    {
        equipment = row;
        EQID = EquipmentControl.I.GetEQID();
    }

    /// <summary>A saved piece; its row must exist.</summary>
    public EquipmentRunTimeData(UserEquipmentData saved, Equipment row)
    {
        equipment = row;
        (EQID, Rank, Level, curExp) = (saved.EQID, saved.Rank, saved.Level, saved.curExp);
        CalRank();
    }

    public UserEquipmentData ToSaveData() => new() { EQID = EQID, ConfigID = equipment.id, Rank = Rank, Level = Level, curExp = curExp };

    /// <summary>Works out the power anew, after a change of the level.</summary>
    public void CalRank() { }
}
