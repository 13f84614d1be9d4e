namespace Proj_pavik;

/// <content>The attributes that the player gets from worn equipment, from wearing several pieces of the same suit (set), and from complete collections.</content>
public sealed partial class EquipmentControl
{
    private const int HalfSuit = 2;
    private const int WholeSuit = 4;

    private readonly OrderedDictionary<int, int> wornBySuit = [];

    /// <summary>How many pieces of each suit the player wears; suits without any are missing.</summary>
    public IReadOnlyDictionary<int, int> SuitPropDic => wornBySuit;

    public int GetSuitPropCount(int suitId) => wornBySuit.GetValueOrDefault(suitId);

    /// <summary>Whether the player has completed the collection, which means that the player has owned each of its pieces at some time.</summary>
    public bool IsGetEquipSuit(int collectionId) => Settings.GetData(StrConst.HasGetSuitPrefix + collectionId) == 1;

    /// <summary>Whether a collection has just become complete. Returns true only once for each collection.</summary>
    /// <param name="count">How many of its pieces the player has had.</param>
    public bool IsFirstGetEquipSuit(EquipSuit collection, out int count)
    {
        var isKnown = IsGetEquipSuit(collection.id);
        count = isKnown ? collection.suitIDArr.Length : collection.suitIDArr.Count(IsGetEquipById);
        if (isKnown || count < collection.suitIDArr.Length)
            return false;
        Settings.SetData(StrConst.HasGetSuitPrefix + collection.id, 1);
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
        AddWorn(properties);
        return properties.GP(kind);
    }

    /// <summary>How much more of an attribute the piece would add than the one that is worn in its slot.</summary>
    public int GetGain(EquipmentRunTimeData piece, EquipmentEnum kind)
        => piece.CountProperties().GP(kind) - (worn[piece.equipment.part - 1]?.CountProperties().GP(kind) ?? 0);

    /// <summary>How much of an attribute the open slots add, apart from the equipment in them.</summary>
    public float GetSlotProps(EquipmentEnum kind)
    {
        var properties = new PropertiesDic();
        ShipSlotControl.I.AddTo(properties);
        return properties.GP(kind);
    }

    /// <summary>How much of an attribute the equipment adds in total: worn pieces, suits and complete collections.</summary>
    public EquipmentProperties GetCurEquipProperties(EquipmentEnum kind) => new(kind, Properties.GP(kind), 1);

    /// <summary>The skills of the worn pieces.</summary>
    public List<int> GetCurEquipAllSkillIDs() => [.. worn.Select(static piece => piece?.equipment.BuffID ?? 0).Where(static skill => skill != 0)];

    /// <summary>The skills of the suits of which the player wears enough pieces.</summary>
    public List<int> GetCurSuitSkillIDs() => [.. WornSuits(WholeSuit).Select(static suit => suit.buffID).Where(static skill => skill != 0)];

    public override void AddTo(PropertiesDic properties)
    {
        AddWorn(properties);
        foreach (var suit in WornSuits(WholeSuit))
            if (suit.buffID == 0)
                properties.Add(suit.propEffect4);
        foreach (var collection in EquipSuitDictionary.GetParamList())
            if (IsGetEquipSuit(collection.id))
                properties.Add(collection.suitProp);
    }

    private void AddWorn(PropertiesDic properties)
    {
        foreach (var piece in worn)
            if (piece is not null)
                properties.Add(piece.equipment.BaseProperties, piece.LevelRow);
        foreach (var suit in WornSuits(HalfSuit))
            properties.Add(suit.propEffect2);
    }

    private IEnumerable<SuitProp> WornSuits(int least)
        => wornBySuit.Where(suit => suit.Value >= least).Select(static suit => SuitPropDictionary.GetParam(suit.Key)!);

    private void CountSuits()
    {
        wornBySuit.Clear();
        foreach (var piece in worn)
            if (piece is not null && SuitPropDictionary.Contain(piece.equipment.suitPropID))
                wornBySuit[piece.equipment.suitPropID] = GetSuitPropCount(piece.equipment.suitPropID) + 1;
    }
}
