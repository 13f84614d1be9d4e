using System.Globalization;

namespace Proj_pavik;

/// <summary>One attribute and its amount.</summary>
public struct EquipmentProperties(EquipmentEnum key, int value, int rare)
{
    public EquipmentEnum Key = key;
    public int Value = value;

    /// <summary>The rarity of the value: how good the value is, compared with all values that can be drawn.</summary>
    public int Rare = rare;

    /// <param name="key">The number of the attribute, from 1 to 255. Any other number becomes 0, which is no attribute.</param>
    public EquipmentProperties(int key, int value, int rare)
        : this(key is > 0 and <= byte.MaxValue ? (EquipmentEnum)key : 0, value, rare) { }

    /// <summary>Reads attributes from a text such as "1_100,11_20": each one's number and its amount. Entries that can't be read are left out.</summary>
    public static EquipmentProperties[] ParseList(string text)
        => Array.ConvertAll(ParsePairs(text), static entry => new EquipmentProperties(entry.Key, entry.Value, 1));

    /// <summary>As <see cref="ParseList"/>, but returns the numbers of the attributes unchanged, even if no such attribute exists.</summary>
    public static (int Key, int Value)[] ParsePairs(string text)
    {
        var list = new List<(int, int)>();
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split('_') is [var key, var value] && int.TryParse(key, out var number) && int.TryParse(value, out var amount))
                list.Add((number, amount));
            else
                Log.Error($"'{entry}' in '{text}' is left out, because it should be an attribute and its amount, such as '3_50'.");
        }

        return [.. list];
    }

    /// <summary>Returns the attribute's name in the player's language.</summary>
    public static string EnumToStr(EquipmentEnum key)
    {
        var texts = FerroxEntry.GetModule<LangModule>();
        // The text for an attribute may itself be the key of another text. If it isn't, the second call returns it unchanged.
        return texts.Get(texts.Get(key.ToString()));
    }

    public static string GetValue(EquipmentEnum key, int value, int digits) => key switch
    {
        EquipmentEnum.HPPer or EquipmentEnum.AllHPPer or EquipmentEnum.AtkPer or EquipmentEnum.AllAtkPer or EquipmentEnum.CurePer
            or EquipmentEnum.WingmanAttackPlus or EquipmentEnum.AtkAddPlus or EquipmentEnum.DefensePer or EquipmentEnum.DodgePer
            or EquipmentEnum.CritPer or EquipmentEnum.CritPlus or EquipmentEnum.EnemyEnerjyPlus or EquipmentEnum.BossEnerjyPlus
            or EquipmentEnum.GoldAddPlus or EquipmentEnum.ImpactPlus or EquipmentEnum.ATKSpeedPlus => FormatPercent(value / 10f, digits),
        EquipmentEnum.WingmanAttackFactor => FormatPercent(value, digits),
        _ => Utils_String.FormatWithSeparators(value),
    };

    public static string GetValue(EquipmentProperties property, int digits) => GetValue(property.Key, property.Value, digits);

    /// <param name="plus">Whether the value is written with a plus sign.</param>
    public static string ToString(EquipmentEnum key, int value, bool plus) => ToString(new EquipmentProperties(key, value, 0), digits: 1, plus);

    /// <inheritdoc cref="ToString(EquipmentEnum, int, bool)"/>
    public static string ToString(EquipmentProperties property, int digits, bool plus)
        => $"{property.GetShowName()} {(plus ? "+" : "")}{GetValue(property, digits)}";

    /// <inheritdoc cref="ToString(EquipmentEnum, int, bool)"/>
    public static string ToString(EquipmentProperties property, bool plus) => ToString(property, digits: 1, plus);

    /// <inheritdoc cref="ToString(EquipmentEnum, int, bool)"/>
    public static string ToString(EquipmentProperties property, string colour, int digits, bool plus)
        => $"{property.GetShowName()} <color={colour}> {(plus ? "+" : "")}{GetValue(property, digits)}</color>";

    /// <inheritdoc cref="ToString(EquipmentEnum, int, bool)"/>
    public readonly string ToString(bool plus) => ToString(this, plus);

    public readonly string GetShowName() => EnumToStr(Key);

    private static string FormatPercent(float value, int digits) => value.ToString($"f{digits}", CultureInfo.InvariantCulture) + "%";
}
