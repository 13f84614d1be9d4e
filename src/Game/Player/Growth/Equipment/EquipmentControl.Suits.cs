namespace Proj_pavik;

/// <content>The attributes that the player gets from worn equipment, from several worn pieces of the same suit (set), and from complete collections.</content>
public sealed partial class EquipmentControl
{
    private const int HalfSuitPieceCount = 2;
    private const int FullSuitPieceCount = 4;

    private readonly OrderedDictionary<int, int> equippedCountBySuit = [];

    /// <summary>How many pieces of each suit the player wears; suits without any are missing.</summary>
    public IReadOnlyDictionary<int, int> SuitPropDic => equippedCountBySuit;

    public int GetSuitPropCount(int suitId) => equippedCountBySuit.GetValueOrDefault(suitId);

    /// <summary>Whether the player has completed the collection, which means that the player has owned each of its pieces at some time.</summary>
    public bool IsGetEquipSuit(int collectionId) => SetDataManager.GetData(StrConst.HasGetSuitPrefix + collectionId) == 1;

    /// <summary>Whether a collection has just become complete. Returns true only once for each collection.</summary>
    /// <param name="count">How many of its pieces the player has had.</param>
    public bool IsFirstGetEquipSuit(EquipSuit collection, out int count)
    {
        var isKnown = IsGetEquipSuit(collection.id);
        count = isKnown ? collection.suitIDArr.Length : collection.suitIDArr.Count(IsGetEquipById);
        if (isKnown || count < collection.suitIDArr.Length)
            return false;
        SetDataManager.SetData(StrConst.HasGetSuitPrefix + collection.id, 1);
        return true;
    }

    /// <summary>Marks all collections that have become complete, if the player has unlocked equipment.</summary>
    public void CheckEquipSuit()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.EquipmentUI, showMessage: false))
            return;
        foreach (var collection in EquipSuitDictionary.GetParamList())
            IsFirstGetEquipSuit(collection, out _);
    }

    /// <summary>How much of an attribute the worn pieces add, including the bonus for two pieces of the same suit.</summary>
    public float GetCurEquipProp(EquipmentEnum kind)
    {
        var properties = new PropertiesDic();
        AddEquippedAttributes(properties);
        return properties.GP(kind);
    }

    /// <summary>How much more of an attribute the piece would add than the one that is worn in its slot.</summary>
    public int GetAttributeGain(EquipmentRunTimeData piece, EquipmentEnum kind)
        => piece.CalculateProperties().GP(kind) - (equippedPieces[piece.equipment.part - 1]?.CalculateProperties().GP(kind) ?? 0);

    /// <summary>How much of an attribute the open slots add, apart from the equipment in them.</summary>
    public float GetSlotProps(EquipmentEnum kind)
    {
        var properties = new PropertiesDic();
        ShipSlotControl.I.AddAttributesTo(properties);
        return properties.GP(kind);
    }

    /// <summary>How much of an attribute the equipment adds in total: worn pieces, suits and complete collections.</summary>
    public EquipmentProperties GetCurEquipProperties(EquipmentEnum kind) => new(kind, Properties.GP(kind), 1);

    /// <summary>The skills of the worn pieces.</summary>
    public List<int> GetCurEquipAllSkillIDs() => [.. equippedPieces.Select(static piece => piece?.equipment.BuffID ?? 0).Where(static skill => skill != 0)];

    /// <summary>The skills of the suits of which the player wears enough pieces.</summary>
    public List<int> GetCurSuitSkillIDs() => [.. GetEquippedSuits(FullSuitPieceCount).Select(static suit => suit.buffID).Where(static skill => skill != 0)];

    public override void AddAttributesTo(PropertiesDic properties)
    {
        AddEquippedAttributes(properties);
        foreach (var suit in GetEquippedSuits(FullSuitPieceCount))
            if (suit.buffID == 0)
                properties.Add(suit.propEffect4);
        foreach (var collection in EquipSuitDictionary.GetParamList())
            if (IsGetEquipSuit(collection.id))
                properties.Add(collection.suitProp);
    }

    private void AddEquippedAttributes(PropertiesDic properties)
    {
        foreach (var piece in equippedPieces)
            if (piece is not null)
                properties.Add(piece.equipment.BaseProperties, piece.LevelRow);
        foreach (var suit in GetEquippedSuits(HalfSuitPieceCount))
            properties.Add(suit.propEffect2);
    }

    private IEnumerable<SuitProp> GetEquippedSuits(int least)
        => equippedCountBySuit.Where(suit => suit.Value >= least).Select(static suit => SuitPropDictionary.GetParam(suit.Key)!);

    private void UpdateSuitCounts()
    {
        equippedCountBySuit.Clear();
        foreach (var piece in equippedPieces)
            if (piece is not null && SuitPropDictionary.Contain(piece.equipment.suitPropID))
                equippedCountBySuit[piece.equipment.suitPropID] = GetSuitPropCount(piece.equipment.suitPropID) + 1;
    }
}
