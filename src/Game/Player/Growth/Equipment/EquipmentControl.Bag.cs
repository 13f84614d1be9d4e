namespace Proj_pavik;

/// <content>The pieces of equipment that the player has.</content>
public sealed partial class EquipmentControl
{
    private const string LastEquipmentIdKey = "EQID";

    /// <summary>The pieces that are not worn, by the part of the ship for which they are.</summary>
    private readonly OrderedDictionary<int, List<EquipmentRunTimeData>> PartBag = [];

    /// <summary>All pieces of the player, by their numbers.</summary>
    public OrderedDictionary<int, EquipmentRunTimeData> GetAllEquipment() => UserDataManager.Instance.RunTimeData.EquipmentRunTimeDataDic;

    public EquipmentRunTimeData? GetEquipmentByID(int number) => GetAllEquipment().GetValueOrDefault(number);

    /// <summary>Returns a number that no piece of equipment has had before.</summary>
    public int GetEQID()
    {
        var id = SetDataManager.GetData(LastEquipmentIdKey) + 1;
        SetDataManager.SetData(LastEquipmentIdKey, id);
        return id;
    }

    public void AddEquipment(int equipmentId)
    {
        if (EquipmentDictionary.GetParam(equipmentId) is { } row)
            AddEquipment(EquipmentRollManager.Generators(row));
    }

    /// <summary>Adds a piece, unless the player already has this very piece.</summary>
    public void AddEquipment(EquipmentRunTimeData piece)
    {
        if (!GetAllEquipment().TryAdd(piece.EQID, piece))
            return;
        RecordObtainedEquipment(piece.equipment);
        PutIntoBag(piece);
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        RedDotCtr.I.NotifyAll(RedDotType.EP_EquipUpLevel);
        ReportEquipment(ReportItemEvent.ItemGet, piece);
    }

    /// <summary>Removes a piece from the player's equipment. The player must not wear it.</summary>
    public void DestroyEquipment(EquipmentRunTimeData piece)
    {
        if (!GetAllEquipment().Remove(piece.EQID))
            return;
        TakeFromBag(piece);
        ReportEquipment(ReportItemEvent.ItemCost, piece);
    }

    /// <summary>Whether the player has ever had a piece of this kind.</summary>
    public bool IsGetEquipById(int equipmentId) => SetDataManager.GetData(StrConst.HasGetEquipPrefix + equipmentId) == 1;

    private static void ReportEquipment(ReportItemEvent what, EquipmentRunTimeData piece)
        => GameStatistics.ReportItemEvents(what, piece.equipment.id, ItemWayInfo.Default, 1, withRemaining: false);

    private void RecordObtainedEquipment(Equipment row)
    {
        if (IsGetEquipById(row.id))
            return;
        SetDataManager.SetData(StrConst.HasGetEquipPrefix + row.id, 1);
        var ofRarity = StrConst.EquipCount_Rare_ + row.Rare;
        SetDataManager.SetData(ofRarity, SetDataManager.GetData(ofRarity) + 1);
    }

    private void PutIntoBag(EquipmentRunTimeData piece)
    {
        if (!PartBag.TryGetValue(piece.equipment.part, out var bag))
        {
            bag = [];
            PartBag.Add(piece.equipment.part, bag);
        }

        bag.Add(piece);
        SortDirty = true;
    }

    private void TakeFromBag(EquipmentRunTimeData piece)
    {
        if (PartBag.TryGetValue(piece.equipment.part, out var bag))
            bag.Remove(piece);
        SortDirty = true;
    }
}
