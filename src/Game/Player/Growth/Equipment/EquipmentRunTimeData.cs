namespace Proj_pavik;

/// <summary>A piece of equipment that the player has.</summary>
public sealed class EquipmentRunTimeData
{
    /// <summary>The number that identifies this piece among all pieces that the player has ever had.</summary>
    public int EQID;

    /// <summary>Whether the player wears the piece.</summary>
    public bool isEquip;

    public readonly Equipment equipment;

    /// <summary>The power that the player gets from the attributes of this piece.</summary>
    public int Rank;

    public int Level;

    /// <summary>The experience that the piece has gained since its last level.</summary>
    public int curExp;

    public int maxExtraRankVal;
    public int minExtraRankVal;
    public int[] ExtraRanks = [];

    /// <summary>Creates a new piece.</summary>
    public EquipmentRunTimeData(Equipment row)
    {
        equipment = row;
        EQID = EquipmentControl.I.GetEQID();
    }

    /// <summary>Creates a piece from saved data. Its row must exist.</summary>
    public EquipmentRunTimeData(UserEquipmentData saved, Equipment row)
    {
        equipment = row;
        EQID = saved.EQID;
        Level = ClampAndLog(saved.Level, row.Level, "level");
        curExp = ClampAndLog(saved.curExp, int.MaxValue, "experience");
        CalRank();
    }

    /// <summary>The table row that says how much the level of the piece increases its attributes; null before the first level.</summary>
    public EquipmentUpInfo? LevelRow => FindLevelRow(Level);

    /// <summary>Finds the table row for a level of the piece.</summary>
    public EquipmentUpInfo? FindLevelRow(int level) => EquipmentUpInfo.FindByRarityAndLevel(equipment.Rare, level);

    public UserEquipmentData ToSaveData() => new() { EQID = EQID, ConfigID = equipment.id, Rank = Rank, Level = Level, curExp = curExp };

    /// <summary>Calculates the power again. To be called after a change of the level.</summary>
    public void CalRank() => Rank = PropertiesDic.GetTotalRank(CalculateProperties());

    /// <summary>The attributes that the piece adds at its present level.</summary>
    public PropertiesDic CalculateProperties()
    {
        var properties = new PropertiesDic();
        properties.Add(equipment.BaseProperties, LevelRow);
        return properties;
    }

    /// <summary>
    /// Returns how good an additional attribute is for this kind of equipment:
    /// 1 for a value in the lowest range, 2 in the next one, and so on; 0 below all ranges.
    /// </summary>
    public int GetRare(EquipmentProperties property) => EquipmentRollManager.GetRare(property, equipment.ExtraRollPool);

    private int ClampAndLog(int value, int highest, string what)
    {
        var fitting = Math.Max(0, Math.Min(value, highest));
        if (fitting != value)
            Log.Error($"The save has the invalid value {value} for the {what} of equipment {EQID}, so the game uses {fitting}.");
        return fitting;
    }
}
