namespace Proj_pavik;

/// <summary>The wingman of the battle.</summary>
public sealed class Stage_WingmanControl : IStageSingle
{
    /// <summary>0 or 1.</summary>
    public int WingmanCount { get; private set; }

    /// <summary>Its row by stars; 0 for none.</summary>
    public int wingmanStarProID { get; private set; }

    /// <summary>Chooses the wingman, before the player's ship is built.</summary>
    public void InitCtr(int starProID) => (wingmanStarProID, WingmanCount) = (starProID, starProID == 0 ? 0 : 1);

    /// <summary>Brings the wingman that should be there, and takes away the one that should not.</summary>
    public void CheckAllAliveWingman() { }

    public void AddWingman() { }

    public void LoseWingman() { }

    public void ClearAllWingman() { }

    /// <summary>The high actions that the wingman gives the player's ship.</summary>
    public int[] GetCurrentWingmansBuff2ID() => [];

    public void ReInit() { }

    public void Release() { }
}
