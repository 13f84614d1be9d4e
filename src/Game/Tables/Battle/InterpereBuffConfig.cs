namespace Proj_pavik;

/// <summary>An interference: an effect with which players of survival matches can disturb each other.</summary>
public sealed class InterpereBuffConfig : ConfigRow
{
    public string BuffIcon = "";

    /// <summary>The key of a localised text.</summary>
    public string BuffName = "";

    /// <summary>The key of a localised text.</summary>
    public string BuffDes = "";

    /// <summary>The high action for the opponent's ship.</summary>
    public int BuffEffect;

    /// <summary>The key of the text that the opponent sees.</summary>
    public string BuffShowTxt = "";

    /// <summary>Finds the row whose effect on a ship is this high action.</summary>
    public static InterpereBuffConfig? FindByEffect(int highAction) => InterpereBuffConfigDictionary.GetParamList().Find(row => row.BuffEffect == highAction);
}
