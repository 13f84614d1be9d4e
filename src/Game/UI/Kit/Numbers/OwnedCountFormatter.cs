using System.Globalization;

namespace Proj_pavik;

/// <summary>Writes how many of the needed items the player has, such as "3/5".</summary>
public static class OwnedCountFormatter
{
    private const int Million = 1_000_000;
    private const int HundredThousand = Million / 10;

    /// <summary>Writes both numbers, such as "3/5". Large numbers are shortened: "0.9M/1.8M".</summary>
    public static string Format(int held, int needed) => string.Join('/', Shorten(held, needed));

    /// <summary>Writes both numbers for one item of a price. The first one has a warning colour if the player has too few.</summary>
    public static string Format(UserItemData cost)
    {
        var held = UserItemControl.I.GetItemNum(cost.ID);
        var texts = Shorten(held, cost.Num);
        return held < cost.Num ? $"<color=#FF8A9C>{texts[0]}</color>/{texts[1]}" : string.Join('/', texts);
    }

    /// <summary>Shows one item of a price in its cell, with the count beside it. If the price has no item at this place, cell and count are hidden.</summary>
    public static void ShowOrHidePriceItem(int[] price, int place, KitCell cell, Text count)
    {
        var cost = ItemDropHelper.TwoValue2Item(price).ElementAtOrDefault(place);
        var item = cost.ID == 0 ? null : STRItemDictionary.GetParam(cost.ID);
        cell.SceneObject.SetActive(item is not null);
        count.SceneObject.SetActive(item is not null);
        if (item is null)
            return;
        cell.Show(item.Rate, item.Sprite, "");
        count.Content = Format(cost);
    }

    // If the shortened texts are the same although the player has too little, the whole numbers are shown.
    private static string[] Shorten(int held, int needed)
    {
        string[] texts = [FormatComparable(held, needed), FormatComparable(needed, needed)];
        return held < needed && texts[0] == texts[1] ? [$"{held}", $"{needed}"] : texts;
    }

    // If millions are needed, a smaller count is written in millions as well, from 100,000 on ("0.4M/1.8M"), so that the player can compare the two.
    private static string FormatComparable(int count, int needed)
        => count is >= HundredThousand and < 10 * Million && Math.Max(count, needed) >= Million
            ? string.Create(CultureInfo.InvariantCulture, $"{count / HundredThousand / 10f:0.#}M")
            : Utils_String.GetNumber(count);
}
