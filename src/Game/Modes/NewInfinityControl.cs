namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class NewInfinityControl : RichControlBase<NewInfinityControl>
{
    /// <summary>Whether ships may play by themselves at all.</summary>
    public bool AutoFightUnlock => true;

    /// <summary>The player has ships begin every mission so.</summary>
    public bool AutoMissionBattle => false;

    /// <summary>The same for the next level alone.</summary>
    public bool AutoBattleNext => false;

    /// <summary>Whether the battle's window offers that.</summary>
    public bool NeedShow { get; set; } = true;
}
