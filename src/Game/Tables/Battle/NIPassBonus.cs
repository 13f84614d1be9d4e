namespace Proj_pavik;

/// <summary>The advantages in infinity battles for players who have bought a pass of the infinity ladder.</summary>
public sealed class NIPassBonus : ConfigRow
{
    /// <summary>The number of the pass that gives these advantages.</summary>
    public int targetLv;

    /// <summary>The pack with which the player buys the pass.</summary>
    public int pId;

    /// <summary>How much the pass increases the attack of the player's ship, in percent.</summary>
    public int AtkAdd;

    /// <summary>How much time the pass adds to infinity battles, in seconds.</summary>
    public int TimeAdd;

    /// <summary>High actions that the pass gives the player's ship in infinity battles.</summary>
    public int[] BuffIds = [];
}
