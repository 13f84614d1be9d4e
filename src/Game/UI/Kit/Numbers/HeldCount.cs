using System.Globalization;

namespace Proj_pavik;

/// <summary>Shows how much the player has of what something costs.</summary>
public static class HeldCount
{
    private const int Million = 1_000_000;
    private const int TenthOfMillion = Million / 10;

    /// <summary>"3/5", large numbers shortened: "0.9M/1.8M".</summary>
    public static string Write(int held, int needed) => string.Join('/', Shorten(held, needed));

    /// <summary>The same, and in the colour of alarm while it is too little.</summary>
    public static string Write(UserItemData cost)
    {
        var held = UserItemControl.I.GetItemNum(cost.ID);
        var texts = Shorten(held, cost.Num);
        return held < cost.Num ? $"<color=#FF8A9C>{texts[0]}</color>/{texts[1]}" : string.Join('/', texts);
    }

    /// <summary>One item of a price in its cell, with its count beside it; both are gone where the price has no such item.</summary>
    public static void Show(int[] price, int place, KitCell cell, Text count)
    {
        var cost = ItemDropHelper.TwoValue2Item(price).ElementAtOrDefault(place);
        var item = cost.ID == 0 ? null : STRItemDictionary.GetParam(cost.ID);
        cell.SceneObject.SetActive(item is not null);
        count.SceneObject.SetActive(item is not null);
        if (item is null)
            return;
        cell.Show(item.Rate, item.Sprite, "");
        count.Content = Write(cost);
    }

    // What is too little must not read the same as what is needed.
    private static string[] Shorten(int held, int needed)
    {
        string[] texts = [WriteBeside(held, needed), WriteBeside(needed, needed)];
        return held < needed && texts[0] == texts[1] ? [$"{held}", $"{needed}"] : texts;
    }

    // Beside millions, thousands would be hard to compare.
    private static string WriteBeside(int count, int needed)
        => count is >= TenthOfMillion and < 10 * Million && Math.Max(count, needed) >= Million
            ? string.Create(CultureInfo.InvariantCulture, $"{count / TenthOfMillion / 10f:0.#}M")
            : Utils_String.GetNumber(count);
}
