namespace Proj_pavik;

/// <summary>What players of survival battles can do to each other.</summary>
public sealed class InterpereBuffConfig : ConfigRow
{
    public string BuffIcon = "";

    /// <summary>A text's key.</summary>
    public string BuffName = "";

    /// <summary>A text's key.</summary>
    public string BuffDes = "";

    /// <summary>The high action for the opponent's ship.</summary>
    public int BuffEffect;

    /// <summary>The key of the text that the opponent sees.</summary>
    public string BuffShowTxt = "";

    /// <summary>The one that does this to a ship.</summary>
    public static InterpereBuffConfig? OfEffect(int highAction) => InterpereBuffConfigDictionary.GetParamList().Find(row => row.BuffEffect == highAction);
}
