namespace Proj_pavik;

/// <summary>The wingman of the battle.</summary>
public sealed class Stage_WingmanControl : IStageSingle
{
    private const int MaxWingmanCount = 1;

    private BattleWingman? wingman;

    /// <summary>How many wingmen the battle has: 0 or 1.</summary>
    public int WingmanCount { get; private set; }

    /// <summary>The row of <see cref="WingmanStarPro"/> for the wingman; 0 for none.</summary>
    public int wingmanStarProID { get; private set; }

    /// <summary>Chooses the wingman, before the player's ship is built.</summary>
    public void InitCtr(int starProID)
    {
        wingmanStarProID = starProID;
        WingmanCount = starProID == 0 ? 0 : 1;
    }

    /// <summary>Creates the wingman if it is missing, or removes it if there should be none.</summary>
    public void CheckAllAliveWingman()
    {
        if (wingmanStarProID == 0 || !StageConstData.CheckInsWingman())
            return;
        if (WingmanCount < 1)
            ClearAllWingman();
        else if (!wingman.IsAlive())
            wingman = CreateWingman();
    }

    public void AddWingman() => SetWingmanCount(WingmanCount + 1);

    public void LoseWingman() => SetWingmanCount(WingmanCount - 1);

    public void ClearAllWingman()
    {
        if (wingman.IsAlive())
            wingman.ClearWingman();
        wingman = null;
    }

    /// <summary>Returns the high actions that the wingman gives the player's ship.</summary>
    public int[] GetCurrentWingmansBuff2ID()
        => WingmanCount > 0 && WingmanStarProDictionary.GetParam(wingmanStarProID) is { } row ? [row.Buff2ID] : [];

    public void ReInit() => wingman = null;

    public void Release() => wingman = null;

    private void SetWingmanCount(int count)
    {
        WingmanCount = Math.Clamp(count, 0, MaxWingmanCount);
        CheckAllAliveWingman();
    }

    private BattleWingman? CreateWingman()
    {
        if (WingmanStarProDictionary.GetParam(wingmanStarProID) is not { } starRow || WingmanDictionary.GetParam(starRow.WingmanID) is not { } row)
            return null;
        var made = new SceneObject("WingmanShip").AddComponent<BattleWingman>();
        made.InitWingman(row, starRow, starRow.WingmanATK * 0.01f);
        return made;
    }
}
