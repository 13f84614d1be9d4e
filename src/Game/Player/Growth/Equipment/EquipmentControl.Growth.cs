namespace Proj_pavik;

/// <content>How pieces grow: they take in others of the same part.</content>
public sealed partial class EquipmentControl
{
    /// <summary>What the piece gives to another: its own worth and all that it was given.</summary>
    public int GetEquipTotalExp(EquipmentRunTimeData piece)
    {
        var sum = (long)piece.curExp + piece.equipment.Expgain;
        for (var level = 1; level <= piece.Level; level++)
            sum += piece.FindLevelRow(level)?.Exp ?? 0;
        return (int)Math.Min(sum, int.MaxValue);
    }

    /// <summary>Whether what is in the bag is enough for another level of the piece in that slot. Rarer pieces are not given for it.</summary>
    public bool IsEquipCanUpLevel(int slot)
    {
        if (!IsEquipSlotUnLock(slot) || worn[slot] is not { } piece || piece.Level >= piece.equipment.Level || piece.FindLevelRow(piece.Level + 1) is not { } next)
            return false;
        var missing = next.Exp - (long)piece.curExp;
        foreach (var food in InPart(slot + 1))
            if (food.equipment.Rare <= piece.equipment.Rare && (missing -= GetEquipTotalExp(food)) <= 0)
                return true;
        return false;
    }

    /// <summary>Uses up what was chosen for the piece, which keeps all experience up to its highest level.</summary>
    /// <returns>Whether it has risen by a level.</returns>
    public bool Feed(EquipmentMeal meal)
    {
        if (meal.Food.Count == 0 || !meal.CanGrow)
            return false;
        var (piece, before) = (meal.Piece, meal.Piece.Level);
        (piece.Level, piece.curExp) = meal.Result;
        piece.CalRank();
        for (var i = meal.Food.Count - 1; i >= 0; i--)
            DestroyEquipment(meal.Food[i]);
        meal.Clear();
        PlayerPropertiesManager.Instance.GetTotalRank();
        RedDotCtr.I.NotifyAll(RedDotType.EP_EquipUpLevel);
        // What was better than the piece may be so no more.
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        return piece.Level > before;
    }

    /// <summary>Whether the piece has an additional attribute that is better than one of the piece that is worn.</summary>
    public bool CanMixEquip(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        return IsEquipSlotUnLock(slot) && worn[slot] is { } old && (old.minExtraRankVal, old.maxExtraRankVal) != (0, 0) && old.minExtraRankVal < piece.maxExtraRankVal;
    }

    /// <summary>Takes the piece apart for the one that is worn.</summary>
    /// <param name="cost">Item and count.</param>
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
