namespace Proj_pavik;

/// <content>The pieces that the player has.</content>
public sealed partial class EquipmentControl
{
    private const string LastNumber = "EQID";

    /// <summary>By part, the pieces that are not worn, in the order in which they came.</summary>
    private readonly OrderedDictionary<int, List<EquipmentRunTimeData>> PartBag = [];

    /// <summary>By number.</summary>
    public OrderedDictionary<int, EquipmentRunTimeData> GetAllEquipment() => UserDataManager.Instance.RunTimeData.EquipmentRunTimeDataDic;

    public EquipmentRunTimeData? GetEquipmentByID(int number) => GetAllEquipment().GetValueOrDefault(number);

    /// <summary>A number that no piece had before.</summary>
    public int GetEQID()
    {
        var number = Settings.GetData(LastNumber) + 1;
        Settings.SetData(LastNumber, number);
        return number;
    }

    public void AddEquipment(int equipmentId)
    {
        if (EquipmentDictionary.GetParam(equipmentId) is { } row)
            AddEquipment(EquipmentRollManager.Generators(row));
    }

    /// <summary>One that the player has already is not added again.</summary>
    public void AddEquipment(EquipmentRunTimeData piece)
    {
        if (!GetAllEquipment().TryAdd(piece.EQID, piece))
            return;
        Remember(piece.equipment);
        PutIntoBag(piece);
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        RedDotCtr.I.NotifyAll(RedDotType.EP_EquipUpLevel);
        Report(ReportItemEvent.ItemGet, piece);
    }

    /// <summary>Only for pieces that are not worn.</summary>
    public void DestroyEquipment(EquipmentRunTimeData piece)
    {
        if (!GetAllEquipment().Remove(piece.EQID))
            return;
        TakeFromBag(piece);
        Report(ReportItemEvent.ItemCost, piece);
    }

    /// <summary>Whether the player ever had one of that kind.</summary>
    public bool IsGetEquipById(int equipmentId) => Settings.GetData(StrConst.HasGetEquipPrefix + equipmentId) == 1;

    private static void Report(ReportItemEvent what, EquipmentRunTimeData piece)
        => GameStatistics.ReportItemEvents(what, piece.equipment.id, ItemWayInfo.Default, 1, withRemaining: false);

    private void Remember(Equipment row)
    {
        if (IsGetEquipById(row.id))
            return;
        Settings.SetData(StrConst.HasGetEquipPrefix + row.id, 1);
        var ofRarity = StrConst.EquipCount_Rare_ + row.Rare;
        Settings.SetData(ofRarity, Settings.GetData(ofRarity) + 1);
    }

    private void PutIntoBag(EquipmentRunTimeData piece)
    {
        if (!PartBag.TryGetValue(piece.equipment.part, out var bag))
            PartBag.Add(piece.equipment.part, bag = []);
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
