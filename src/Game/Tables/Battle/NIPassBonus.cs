namespace Proj_pavik;

/// <summary>What holding an infinity pass adds.</summary>
public sealed class NIPassBonus : ConfigRow
{
    /// <summary>The pass's number.</summary>
    public int targetLv;

    /// <summary>The pack that grants it.</summary>
    public int pId;

    /// <summary>Percent.</summary>
    public int AtkAdd;

    /// <summary>Seconds.</summary>
    public int TimeAdd;

    /// <summary>High actions for the player's ship in infinity battles.</summary>
    public int[] BuffIds = [];
}
