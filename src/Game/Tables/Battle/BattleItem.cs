namespace Proj_pavik;

/// <summary>A pickup of the battle.</summary>
/// <remarks>Nothing reads NameKey, name and Rate.</remarks>
public sealed class BattleItem : ConfigRow
{
    /// <summary>The key of a text shown when it is picked up.</summary>
    public string ItemDes = "";

    public string NameKey = "";
    public string name = "";
    public string Sprite = "";

    /// <summary>Shown in place of the sprite; below "Effect/Scene/".</summary>
    public string Prefab = "";

    /// <summary>The effect on the ship that takes it; below "Effect/Scene/".</summary>
    public string FeedBack = "";

    public int Rate;
    public BaseAction[] BaseActions = [];
}
