namespace Proj_pavik;

/// <summary>The advantages in battles of the ladder for players who have bought one of its passes.</summary>
public sealed class NIPassBonus : ConfigRow
{
    /// <summary>The number of the pass that gives these advantages.</summary>
    public int targetLv;

    /// <summary>The pack with which the player buys the pass.</summary>
    public int pId;

    /// <summary>How much the pass increases the attack of the player's ship, in percent.</summary>
    public int AtkAdd;

    /// <summary>How much time the pass adds to battles of the ladder, in seconds.</summary>
    public int TimeAdd;

    /// <summary>High actions that the pass gives the player's ship in battles of the ladder.</summary>
    public int[] BuffIds = [];
}
