namespace Proj_pavik;

/// <content>The slots in which the player wears equipment, one for each part of the ship. Slots are numbered from 0 to 7, parts from 1 to 8.</content>
public sealed partial class EquipmentControl
{
    private readonly EquipmentRunTimeData?[] equippedPieces = new EquipmentRunTimeData?[ShipSlotControl.SlotCount];
    private readonly bool[] SlotUnlockCache = new bool[ShipSlotControl.SlotCount];

    /// <summary>The worn piece of each slot; null for an empty one.</summary>
    public IReadOnlyList<EquipmentRunTimeData?> CurrentEquipment => equippedPieces;

    /// <summary>Whether a mission or the player's diamonds have opened the slot.</summary>
    public bool IsEquipSlotUnLock(int slot)
    {
        if (slot is < 0 or >= ShipSlotControl.SlotCount)
            return false;
        // The sorted list of pieces depends on which slots are open, so it has to be sorted again.
        if (!SlotUnlockCache[slot] && IsSlotUnlockedUncached(slot + 1))
            SlotUnlockCache[slot] = SortDirty = true;
        return SlotUnlockCache[slot];
    }

    /// <summary>Whether the player can open the slot with diamonds before its mission opens it.</summary>
    public bool IsCanEarlyUnLock(int slot) => SlotUnockDictionary.GetParam(slot + 1) is { unlockDiamond: not 0 };

    /// <summary>Opens the slot for diamonds. If the player has too few, a window shows where to get more.</summary>
    public bool TryUnlockWithDiamonds(int slot)
    {
        if (IsEquipSlotUnLock(slot) || SlotUnockDictionary.GetParam(slot + 1) is not { unlockDiamond: > 0 } row
            || !UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_设备格子解锁, ""), row.Price, showLack: true))
            return false;
        SetDataManager.SetData(GetEarlyUnlockKey(slot + 1), 1);
        SortDirty = true;
        // An open slot adds attributes even without equipment, so the player's power has changed.
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
        return true;
    }

    /// <summary>Puts the piece into its slot, which must be empty.</summary>
    public void WearEquipment(EquipmentRunTimeData piece)
    {
        var part = piece.equipment.part;
        TakeFromBag(piece);
        piece.isEquip = true;
        SetEquippedPiece(part - 1, piece);
        MsgDispatcher.SendMessage(MyGlobalEventType.Eqiupment_Switch, part, piece.EQID);
        if (GetSuitPropCount(piece.equipment.suitPropID) >= FullSuitPieceCount)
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

    /// <summary>Empties the slot to which the piece belongs, even if another piece is worn there.</summary>
    public void UnEqiupEquipment(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        if (equippedPieces[slot] is not { } old)
            return;
        old.isEquip = false;
        PutIntoBag(old);
        SetEquippedPiece(slot, null);
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
    }

    /// <summary>Whether the first piece is better than the other one: rarer, or equally rare and with more power.</summary>
    public bool IsEquipMax(EquipmentRunTimeData piece, EquipmentRunTimeData other)
        => (piece.equipment.Rare, piece.Rank).CompareTo((other.equipment.Rare, other.Rank)) > 0;

    /// <summary>Whether the slot for the piece is open, and empty or filled with a worse piece.</summary>
    public bool IsCanReplaceEquip(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        return IsEquipSlotUnLock(slot) && (equippedPieces[slot] is not { } old || IsEquipMax(piece, old));
    }

    /// <summary>Whether the piece is the best one in the bag for its slot, and better than the one that is worn there.</summary>
    public bool IsBestReplacement(EquipmentRunTimeData piece)
        => IsCanReplaceEquip(piece) && GetEquipmentByPart(piece.equipment.part).MaxBy(static other => (other.equipment.Rare, other.Rank)) == piece;

    /// <summary>Whether the player has a piece for the slot that is better than the one that is worn there.</summary>
    public bool IsCanReplacedEquip(int slot)
    {
        foreach (var piece in GetEquipmentByPart(slot + 1))
            if (IsCanReplaceEquip(piece))
                return true;
        return false;
    }

    private static string GetEquippedPieceKey(int slot) => $"EM_{slot}";

    private static string GetEarlyUnlockKey(int slotNumber) => $"EarlyUnLock_{slotNumber}";

    private static bool IsSlotUnlockedUncached(int slotNumber)
    {
        if (SetDataManager.GetData(GetEarlyUnlockKey(slotNumber)) == 1)
            return true;
        return SlotUnockDictionary.GetParam(slotNumber) is { missionID: not -1 } row
            && PlayDataManager.Instance.GetMissionFinishState(row.missionID) >= MissionFinishState.Pass;
    }

    private void SetEquippedPiece(int slot, EquipmentRunTimeData? piece)
    {
        equippedPieces[slot] = piece;
        SetDataManager.SetData(GetEquippedPieceKey(slot), piece?.EQID ?? 0);
        UpdateSuitCounts();
        // ReCount updates the attributes of the equipment at once; Dirty makes sure that the player's total is calculated again as well.
        ReCount();
        Dirty = true;
    }

    private void RestoreEquippedPieces()
    {
        for (var slot = 0; slot < equippedPieces.Length; slot++)
        {
            var piece = GetEquipmentByID(SetDataManager.GetData(GetEquippedPieceKey(slot)));
            equippedPieces[slot] = piece?.equipment.part == slot + 1 ? piece : null;
        }

        PartBag.Clear();
        foreach (var piece in GetAllEquipment().Values)
        {
            piece.isEquip = equippedPieces.Contains(piece);
            if (!piece.isEquip)
                PutIntoBag(piece);
        }

        SortDirty = true;
        UpdateSuitCounts();
    }
}
