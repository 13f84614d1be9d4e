namespace Proj_pavik;

/// <content>Improving a piece of equipment by using up other pieces for the same part of the ship.</content>
public sealed partial class EquipmentControl
{
    /// <summary>The experience that a piece gives when it is used up: a fixed number from the table, and all that it has gained before.</summary>
    public int GetEquipTotalExp(EquipmentRunTimeData piece)
    {
        var sum = (long)piece.curExp + piece.equipment.Expgain;
        for (var level = 1; level <= piece.Level; level++)
            sum += piece.FindLevelRow(level)?.Exp ?? 0;
        return (int)Math.Min(sum, int.MaxValue);
    }

    /// <summary>Whether the pieces in the bag are enough for another level of the piece in that slot. Rarer pieces don't count.</summary>
    public bool IsEquipCanUpLevel(int slot)
    {
        if (!IsEquipSlotUnLock(slot) || equippedPieces[slot] is not { } piece || piece.Level >= piece.equipment.Level)
            return false;
        if (piece.FindLevelRow(piece.Level + 1) is not { } next)
            return false;
        var missing = next.Exp - (long)piece.curExp;
        foreach (var food in GetEquipmentByPart(slot + 1))
        {
            if (food.equipment.Rare > piece.equipment.Rare)
                continue;
            missing -= GetEquipTotalExp(food);
            if (missing <= 0)
                return true;
        }

        return false;
    }

    /// <summary>Uses up the chosen pieces, and adds their experience to the piece, up to its highest level.</summary>
    /// <returns>Whether the piece has reached a new level.</returns>
    public bool Feed(EquipmentUpgradeMaterials materials)
    {
        if (materials.Materials.Count == 0 || !materials.HasNextLevel)
            return false;
        var piece = materials.EquipmentToUpgrade;
        var before = materials.EquipmentToUpgrade.Level;
        (piece.Level, piece.curExp) = materials.ResultingLevelAndExperience;
        piece.CalRank();
        foreach (var food in materials.Materials)
            DestroyEquipment(food);
        materials.Clear();
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
        RedDotCtr.I.NotifyAll(RedDotType.EP_EquipUpLevel);
        // This piece has grown, so pieces in the bag may no longer be better than it.
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        return piece.Level > before;
    }

    /// <summary>Whether the piece has an additional attribute that is better than one of the worn piece's additional attributes.</summary>
    public bool CanMixEquip(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        if (!IsEquipSlotUnLock(slot) || equippedPieces[slot] is not { } old)
            return false;
        var hasAdditional = old.minExtraRankVal != 0 || old.maxExtraRankVal != 0;
        return hasAdditional && old.minExtraRankVal < piece.maxExtraRankVal;
    }

    /// <summary>Exchanges the piece for items: takes the cost and the piece, and gives the items that the piece's row in the table names.</summary>
    /// <param name="cost">The id of the item with which the player pays, and its count.</param>
    public void MixEquip(EquipmentRunTimeData piece, int[] cost)
    {
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_设备融合, cost, showLack: true))
            return;
        UserItemControl.I.AddItem(piece.equipment.splitRwds, ItemWayInfo.Default);
        DestroyEquipment(piece);
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Equipment_Mix, 1);
    }
}
