namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class NewInfinityControl : RichControlBase<NewInfinityControl>
{
    /// <summary>Whether ships may play by themselves at all.</summary>
    public bool AutoFightUnlock => true;

    /// <summary>The player has ships begin every mission so. Each game begins with yes.</summary>
    public bool AutoMissionBattle { get; set; } = true;

    /// <summary>The same for the next level alone.</summary>
    public bool AutoBattleNext => false;

    /// <summary>Whether the player is asked about it before each battle.</summary>
    public bool NeedShow { get; set; } = true;

    /// <summary>The level that the player flies next; none as long as there are no levels.</summary>
    public NewInfinityConfig? GetCurConfig() => NewInfinityConfigDictionary.GetParamList().FirstOrDefault();
}
