using System.Globalization;

namespace Proj_pavik;

public static partial class ItemEffectInterpreter
{
    private const int AnyValue = -1;

    /// <summary>The items in a gift pack. Other effects of the pack are carried out at once.</summary>
    public static List<UserItemData> GetGiftPackData(ItemEffect[]? effects)
    {
        var contents = new List<UserItemData>();
        foreach (var effect in effects ?? [])
            if (effect.key == ItemEffectEnum.AddGiftPack)
                contents.Add(new UserItemData(effect.GetInt(0), effect.GetInt(1)));
            else
                Interpreter(effect, ItemWayInfo.Default, 1);
        return contents;
    }

    public static int GetPilotByEffect(ItemEffect effect) => effect.GetInt(0);

    /// <summary>Returns the ship that the effect gives, as the id of a row in <see cref="PlayerShip"/>. The row also contains the star of the ship.</summary>
    public static int GetPlayerShipByEffect(ItemEffect effect) => effect.GetInt(0);

    public static int GetWingmanByEffect(ItemEffect effect) => effect.GetInt(0);

    public static UserItemData GetItemIDInSegment(ItemEffect effect, int count) => new(RandomHelper.Random(effect.GetInt(0), effect.GetInt(1)), count);

    /// <summary>Draws one of the items that the effect lists in the form "item_count_weight".</summary>
    public static UserItemData GetRandomItemDatas(ItemEffect effect)
        => ItemDropManager.CalWeight(
            [.. effect.values.Select(ParseThreeNumbers).Select(static entry => new ItemDropInfo(entry.First, entry.Second, entry.Third))]);

    /// <summary>
    /// Returns the id of the equipment that the effect gives: a certain piece, or a random one that fits its conditions.
    /// If none fits, the first one in the table.
    /// </summary>
    public static int GetEquipmentKeyByEffect(ItemEffect effect) => effect.key switch
    {
        ItemEffectEnum.AddFixedEquipment => effect.GetInt(0),
        ItemEffectEnum.AddEquipment => ChooseEquipmentId((effect.GetInt(0), effect.GetInt(1), effect.GetInt(2))),
        ItemEffectEnum.AddRandomEquipment when effect.values.Length > 0 => ChooseEquipmentId(ParseThreeNumbers(RandomHelper.Random(effect.values))),
        _ => FirstEquipmentId,
    };

    /// <summary>Creates the equipment that <see cref="GetEquipmentKeyByEffect"/> chooses; null if it is not in the table.</summary>
    public static EquipmentRunTimeData? CreateEquipment(ItemEffect effect)
        => EquipmentDictionary.GetParam(GetEquipmentKeyByEffect(effect)) is { } row ? EquipmentRollManager.Generators(row) : null;

    private static int FirstEquipmentId => EquipmentDictionary.GetParamList().FirstOrDefault()?.id ?? 0;

    private static int ChooseEquipmentId((int Part, int Rarity, int Suit) wanted)
    {
        var (part, rarity, suit) = wanted;
        var fitting = EquipmentDictionary.GetParamList().FindAll(row
            => (part == AnyValue || part == row.part) && (rarity == AnyValue || (rarity == row.Rare && (suit == AnyValue || suit == row.suitPropID))));
        if (fitting.Count > 0)
            return RandomHelper.Random(fitting).id;
        Log.Error($"要求的设备ID查询不到, part:{part}, rare:{rarity}, suit:{suit}");
        return FirstEquipmentId;
    }

    private static (int First, int Second, int Third) ParseThreeNumbers(string entry)
        => entry.Split('_') is [var first, var second, var third]
            ? (int.Parse(first, CultureInfo.InvariantCulture), int.Parse(second, CultureInfo.InvariantCulture), int.Parse(third, CultureInfo.InvariantCulture))
            : throw new FormatException($"'{entry}' should be three numbers with '_' between them.");
}
