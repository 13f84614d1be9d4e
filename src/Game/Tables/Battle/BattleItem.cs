namespace Proj_pavik;

/// <summary>An item that the player's ship can pick up in a battle.</summary>
/// <remarks>Nothing reads NameKey, name and Rate.</remarks>
public sealed class BattleItem : ConfigRow
{
    /// <summary>The key of the text that is shown when the ship picks the item up.</summary>
    public string ItemDes = "";

    public string NameKey = "";
    public string name = "";
    public string Sprite = "";

    /// <summary>The template that is shown instead of the item's sprite; the path is below "Effect/Scene/".</summary>
    public string Prefab = "";

    /// <summary>The effect that is shown on the ship when it picks the item up; the path is below "Effect/Scene/".</summary>
    public string FeedBack = "";

    public int Rate;
    public BaseAction[] BaseActions = [];
}
