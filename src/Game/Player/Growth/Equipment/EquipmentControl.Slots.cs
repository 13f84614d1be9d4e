namespace Proj_pavik;

/// <content>What is worn. Slots are numbered from 0 to 7, and take the parts from 1 to 8.</content>
public sealed partial class EquipmentControl
{
    private readonly EquipmentRunTimeData?[] worn = new EquipmentRunTimeData?[ShipSlotControl.SlotCount];
    private readonly bool[] SlotUnlockCache = new bool[ShipSlotControl.SlotCount];

    /// <summary>By slot.</summary>
    public IReadOnlyList<EquipmentRunTimeData?> CurrentEquipment => worn;

    /// <summary>Whether a mission or the player's diamonds have opened the slot.</summary>
    public bool IsEquipSlotUnLock(int slot)
    {
        if (slot is < 0 or >= ShipSlotControl.SlotCount)
            return false;
        // What fits it now comes first in the bag.
        if (!SlotUnlockCache[slot] && IsOpened(slot + 1))
            SlotUnlockCache[slot] = SortDirty = true;
        return SlotUnlockCache[slot];
    }

    /// <summary>Whether diamonds can open it before its mission does.</summary>
    public bool IsCanEarlyUnLock(int slot) => SlotUnockDictionary.GetParam(slot + 1) is { unlockDiamond: not 0 };

    /// <summary>Pays the slot's diamonds and opens it. A player who has too few sees where to get more.</summary>
    public bool TryUnlockEarly(int slot)
    {
        if (IsEquipSlotUnLock(slot) || SlotUnockDictionary.GetParam(slot + 1) is not { unlockDiamond: > 0 } row
            || !UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_设备格子解锁, ""), row.Price, showLack: true))
            return false;
        Settings.SetData(EarlyKey(slot + 1), 1);
        SortDirty = true;
        // An open slot counts by itself.
        PlayerPropertiesManager.Instance.GetTotalRank();
        return true;
    }

    /// <summary>Puts the piece into its slot, which must be empty.</summary>
    public void WearEquipment(EquipmentRunTimeData piece)
    {
        var part = piece.equipment.part;
        TakeFromBag(piece);
        piece.isEquip = true;
        Fill(part - 1, piece);
        MsgDispatcher.SendMessage(MyGlobalEventType.Eqiupment_Switch, part, piece.EQID);
        if (GetSuitPropCount(piece.equipment.suitPropID) >= WholeSuit)
            EasyFunction.ShowTaozhuang();
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Equipment_Equip, 1, part, piece.equipment.id);
    }

    /// <summary>Puts the piece on in place of the one that is worn in its slot.</summary>
    public void SwitchEquipids(EquipmentRunTimeData piece)
    {
        UnEqiupEquipment(piece);
        WearEquipment(piece);
    }

    /// <summary>Empties the slot of that piece, whichever is worn there.</summary>
    public void UnEqiupEquipment(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        if (worn[slot] is not { } old)
            return;
        old.isEquip = false;
        PutIntoBag(old);
        Fill(slot, null);
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
    }

    /// <summary>Whether the first is better than the other.</summary>
    public bool IsEquipMax(EquipmentRunTimeData piece, EquipmentRunTimeData other)
        => (piece.equipment.Rare, piece.Rank).CompareTo((other.equipment.Rare, other.Rank)) > 0;

    /// <summary>Whether its slot is open, and empty or taken by something worse.</summary>
    public bool IsCanReplaceEquip(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        return IsEquipSlotUnLock(slot) && (worn[slot] is not { } old || IsEquipMax(piece, old));
    }

    /// <summary>Whether its slot waits for that piece: it is better than what is worn there, and the best of those that are.</summary>
    public bool IsBestReplacement(EquipmentRunTimeData piece)
        => IsCanReplaceEquip(piece) && InPart(piece.equipment.part).MaxBy(static other => (other.equipment.Rare, other.Rank)) == piece;

    /// <summary>Whether the player has something better for the slot.</summary>
    public bool IsCanReplacedEquip(int slot)
    {
        foreach (var piece in InPart(slot + 1))
            if (IsCanReplaceEquip(piece))
                return true;
        return false;
    }

    private static string WornKey(int slot) => $"EM_{slot}";

    private static string EarlyKey(int slotNumber) => $"EarlyUnLock_{slotNumber}";

    private static bool IsOpened(int slotNumber)
        => Settings.GetData(EarlyKey(slotNumber)) == 1
            || (SlotUnockDictionary.GetParam(slotNumber) is { missionID: not -1 } row && PlayDataManager.Instance.GetMissionFinishState(row.missionID) >= MissionFinishState.Pass);

    private void Fill(int slot, EquipmentRunTimeData? piece)
    {
        worn[slot] = piece;
        Settings.SetData(WornKey(slot), piece?.EQID ?? 0);
        CountSuits();
        // What the screens show is right at once; the player's sum is still to follow.
        ReCount();
        Dirty = true;
    }

    private void RestoreWorn()
    {
        for (var slot = 0; slot < worn.Length; slot++)
            worn[slot] = GetEquipmentByID(Settings.GetData(WornKey(slot))) is { } piece && piece.equipment.part == slot + 1 ? piece : null;
        PartBag.Clear();
        foreach (var piece in GetAllEquipment().Values)
        {
            piece.isEquip = worn.Contains(piece);
            if (!piece.isEquip)
                PutIntoBag(piece);
        }

        SortDirty = true;
        CountSuits();
    }
}
