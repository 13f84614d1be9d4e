namespace Proj_pavik;

/// <content>Lists of equipment for the screens. A list that a caller has got doesn't change when pieces are put on or destroyed later.</content>
public sealed partial class EquipmentControl
{
    /// <summary>All pieces that are not worn, sorted for <see cref="GetSortedLstByPart"/>; out of date while <see cref="SortDirty"/> is true.</summary>
    private List<EquipmentRunTimeData> SortedCache = [];

    private bool SortDirty = true;

    /// <summary>Every kind of equipment that belongs to a suit: by rarity, then by the suit's type.</summary>
    public Dictionary<int, Dictionary<int, List<Equipment>>> bookDic => field ??= EquipmentDictionary.GetParamList()
        .Where(static row => SuitPropDictionary.Contain(row.suitPropID))
        .GroupBy(static row => row.Rare)
        .ToDictionary(
            static ofRarity => ofRarity.Key,
            static ofRarity => ofRarity
                .GroupBy(static row => SuitPropDictionary.GetParam(row.suitPropID)!.equipType)
                .ToDictionary(static ofType => ofType.Key, static ofType => ofType.ToList()));

    /// <summary>The kinds of equipment with this rarity and type of suit, whether the player has them or not.</summary>
    public List<Equipment>? GetEquipByRare_Type(int rarity, int suitType)
    {
        if (bookDic.TryGetValue(rarity, out var types) && types.TryGetValue(suitType, out var rows))
            return rows;
        Utils_Log.LogError($"当前不存在Rare = {rarity}类型={suitType}的装备");
        return null;
    }

    /// <summary>The pieces of one or two rarities that are not worn.</summary>
    /// <param name="rarity">The rarity of the pieces; 0 for all rarities.</param>
    /// <param name="otherRarity">A second rarity, whose pieces are also in the list; 0 for none.</param>
    public List<EquipmentRunTimeData> GetEquipByRare(int rarity, int otherRarity)
    {
        return [.. GetAllEquipment().Values.Where(piece => !piece.isEquip && MatchesRarity(piece.equipment.Rare))];

        bool MatchesRarity(int rare) => rarity == 0 || rare == rarity || (otherRarity != 0 && rare == otherRarity);
    }

    /// <summary>
    /// The pieces that are not worn: first those that are better than the worn piece of their slot.
    /// Within both groups, the piece with the most power comes first.
    /// </summary>
    /// <param name="part">The part of the ship for which the pieces are; 0 for all parts.</param>
    public List<EquipmentRunTimeData> GetSortedLstByPart(int part)
    {
        if (SortDirty)
            SortedCache = [.. GetBagEquipment(0).OrderByDescending(GetReplacementSortKey)];
        SortDirty = false;
        return part == 0 ? SortedCache : SortedCache.FindAll(piece => piece.equipment.part == part);
    }

    /// <summary>Pieces that are not worn, those that give the most experience first.</summary>
    /// <inheritdoc cref="GetSortedLstByPart"/>
    public List<EquipmentRunTimeData> GetSortedLstByPartAndExp(int part) => [.. GetBagEquipment(part).OrderByDescending(GetEquipTotalExp)];

    /// <summary>Pieces that are not worn, the most common first.</summary>
    /// <inheritdoc cref="GetSortedLstByPart"/>
    public List<EquipmentRunTimeData> GetSortedLstByPartAndRare(int part) => [.. GetBagEquipment(part).OrderBy(static piece => piece.equipment.Rare)];

    /// <summary>Whether <see cref="GetSortedLstByPart"/> lists the first piece before the other one.</summary>
    public bool IsEquipCanMoveLast(EquipmentRunTimeData piece, EquipmentRunTimeData other)
        => GetReplacementSortKey(piece).CompareTo(GetReplacementSortKey(other)) > 0;

    private (bool IsBetter, int Power) GetReplacementSortKey(EquipmentRunTimeData piece) => (IsCanReplaceEquip(piece), piece.Rank);

    private IEnumerable<EquipmentRunTimeData> GetBagEquipment(int part) => part == 0 ? PartBag.Values.SelectMany(static bag => bag) : GetEquipmentByPart(part);

    private List<EquipmentRunTimeData> GetEquipmentByPart(int part) => PartBag.GetValueOrDefault(part) ?? [];
}
