namespace Proj_pavik;

/// <summary>Shows how much the player has of what something costs.</summary>
public static class HeldCount
{
    /// <summary>"3/5", large numbers shortened.</summary>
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
        string[] texts = [Utils_String.GetNumber(held), Utils_String.GetNumber(needed)];
        return held < needed && texts[0] == texts[1] ? [$"{held}", $"{needed}"] : texts;
    }
}
