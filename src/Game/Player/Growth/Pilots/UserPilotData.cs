namespace Proj_pavik;

/// <summary>A pilot whom the player has, and where the tables tell of him.</summary>
public sealed class UserPilotData
{
    public const int MostStars = 15;

    public int PilotID;
    public int Star;
    public int Level;

    public UserPilotData() { }

    public UserPilotData(int pilotId, int star, int level) => (PilotID, Star, Level) = (pilotId, star, level);

    public int GetPilotStarID() => PilotID + Star * 100;

    public int GetPilotLevelID() => Level + (GetPilotShowConfig()?.LevelType ?? 0) * 10000;

    public PilotShowConfig? GetPilotShowConfig() => PilotShowConfigDictionary.GetParam(PilotID);

    public PilotLevelConfig? GetPilotLevelConfig() => FindLevel(GetPilotLevelID());

    public PilotLevelConfig? GetNextLevelConfig() => FindLevel(GetPilotLevelID() + 1);

    public PilotStarConfig? GetPilotStarConfig() => PilotStarConfigDictionary.GetParam(GetPilotStarID());

    public PilotStarConfig? GetNextStarConfig() => IsStarMax() ? null : PilotStarConfigDictionary.GetParam(GetPilotStarID() + 100);

    public bool IsStarMax() => Star >= MostStars;

    /// <summary>The next star allows more levels.</summary>
    public bool IsLevelMax() => Level >= PlayDataManager.Instance.GetCurPilotMaxLv(GetPilotStarID());

    // To ask beyond the last level is no mistake.
    private static PilotLevelConfig? FindLevel(int id) => PilotLevelConfigDictionary.Contain(id) ? PilotLevelConfigDictionary.GetParam(id) : null;
}
