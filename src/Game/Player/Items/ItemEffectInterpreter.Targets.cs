using System.Globalization;

namespace Proj_pavik;

public static partial class ItemEffectInterpreter
{
    private const int Any = -1;

    /// <summary>What is in a pack; whatever else it does happens at once.</summary>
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

    /// <summary>The ship's row, with its star.</summary>
    public static int GetPlayerShipByEffect(ItemEffect effect) => effect.GetInt(0);

    public static int GetWingmanByEffect(ItemEffect effect) => effect.GetInt(0);

    public static UserItemData GetItemIDInSegment(ItemEffect effect, int count) => new(RandomHelper.Random(effect.GetInt(0), effect.GetInt(1)), count);

    /// <summary>One of the items that the effect lists as "item_count_weight".</summary>
    public static UserItemData GetRandomItemDatas(ItemEffect effect)
        => ItemDropManager.CalWeight([.. effect.values.Select(ReadThree).Select(static entry => new ItemDropInfo(entry.First, entry.Second, entry.Third))]);

    /// <summary>The kind of equipment that the effect names, or one of those that it describes; the first of the table when there is none.</summary>
    public static int GetEquipmentKeyByEffect(ItemEffect effect) => effect.key switch
    {
        ItemEffectEnum.AddFixedEquipment => effect.GetInt(0),
        ItemEffectEnum.AddEquipment => ChooseEquipment((effect.GetInt(0), effect.GetInt(1), effect.GetInt(2))),
        ItemEffectEnum.AddRandomEquipment when effect.values.Length > 0 => ChooseEquipment(ReadThree(RandomHelper.Random(effect.values))),
        _ => FirstEquipment,
    };

    /// <summary>A new piece of <see cref="GetEquipmentKeyByEffect"/>; none when there is no such kind.</summary>
    public static EquipmentRunTimeData? MakeEquipment(ItemEffect effect)
        => EquipmentDictionary.GetParam(GetEquipmentKeyByEffect(effect)) is { } row ? EquipmentRollManager.Generators(row) : null;

    private static int FirstEquipment => EquipmentDictionary.GetParamList().FirstOrDefault()?.id ?? 0;

    private static int ChooseEquipment((int Part, int Rarity, int Suit) wanted)
    {
        var (part, rarity, suit) = wanted;
        var fitting = EquipmentDictionary.GetParamList().FindAll(row
            => (part == Any || part == row.part) && (rarity == Any || (rarity == row.Rare && (suit == Any || suit == row.suitPropID))));
        if (fitting.Count > 0)
            return RandomHelper.Random(fitting).id;
        Log.Error($"要求的设备ID查询不到, part:{part}, rare:{rarity}, suit:{suit}");
        return FirstEquipment;
    }

    private static (int First, int Second, int Third) ReadThree(string entry)
        => entry.Split('_') is [var first, var second, var third]
            ? (int.Parse(first, CultureInfo.InvariantCulture), int.Parse(second, CultureInfo.InvariantCulture), int.Parse(third, CultureInfo.InvariantCulture))
            : throw new FormatException($"'{entry}' is not made of three numbers.");
}
