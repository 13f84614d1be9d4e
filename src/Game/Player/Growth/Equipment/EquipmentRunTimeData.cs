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
        EQID = saved.EQID;
        Level = Within(saved.Level, row.Level, "level");
        curExp = Within(saved.curExp, int.MaxValue, "experience");
        CalRank();
    }

    /// <summary>What its level adds; none before the first.</summary>
    public EquipmentUpInfo? LevelRow => FindLevelRow(Level);

    /// <summary>The row of a level for pieces of its rarity.</summary>
    public EquipmentUpInfo? FindLevelRow(int level) => EquipmentUpInfo.Of(equipment.Rare, level);

    public UserEquipmentData ToSaveData() => new() { EQID = EQID, ConfigID = equipment.id, Rank = Rank, Level = Level, curExp = curExp };

    /// <summary>Works out the power anew, after a change of the level.</summary>
    public void CalRank() => Rank = PropertiesDic.GetTotalRank(CountProperties());

    /// <summary>What it gives at its level.</summary>
    public PropertiesDic CountProperties()
    {
        var properties = new PropertiesDic();
        properties.Add(equipment.BaseProperties, LevelRow);
        return properties;
    }

    /// <summary>How good an additional attribute is for this kind of equipment: its tier, from 1 on; 0 below the first.</summary>
    public int GetRare(EquipmentProperties property) => EquipmentRollManager.GetRare(property, equipment.ExtraRollPool);

    private int Within(int value, int highest, string what)
    {
        var fitting = Math.Max(0, Math.Min(value, highest));
        if (fitting != value)
            Log.Error($"The save gives the {what} of equipment {EQID} as {value}; it counts as {fitting}.");
        return fitting;
    }
}
