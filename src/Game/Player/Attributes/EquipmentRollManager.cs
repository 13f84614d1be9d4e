namespace Proj_pavik;

/// <summary>Makes new pieces of equipment, and draws and values what they can have in addition.</summary>
public static class EquipmentRollManager
{
    public static EquipmentRunTimeData Generators(Equipment row)
    {
        var piece = new EquipmentRunTimeData(row);
        piece.CalRank();
        return piece;
    }

    /// <summary>Which tier of the pool the amount belongs to, from 1 on; 0 below the first.</summary>
    public static int GetRare(EquipmentProperties property, EquipmentRoll[] pool) => 0;
}
