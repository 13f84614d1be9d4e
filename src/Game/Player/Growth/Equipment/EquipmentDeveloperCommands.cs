/*
 * Registers two console commands that give equipment by row id through EquipmentControl, whose
 * InitAfterLogin calls Register only while CustomInit is still false.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for equipment.</summary>
internal static class EquipmentDeveloperCommands
{
    public static void Register()
    {
        DebugCostomControl.AddFunction("随机添加装备", static _ => AddRandomEquipment());
        DebugCostomControl.AddFunction("获得所有装备", static _ => AddAllEquipment());
    }

    private static void AddRandomEquipment()
    {
        EquipmentControl.I.AddEquipment(Utils_Random.GetRandom(EquipmentDictionary.GetParamList()).id);
        MsgDispatcher.SendMessage(StrConst.AddEquip);
    }

    /// <summary>
    /// Goes through the whole table without checking which kinds the player already has.
    /// </summary>
    private static void AddAllEquipment()
    {
        foreach (var row in EquipmentDictionary.GetParamList())
            EquipmentControl.I.AddEquipment(row.id);
    }
}
