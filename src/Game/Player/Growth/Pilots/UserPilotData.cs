namespace Proj_pavik;

/// <summary>A pilot that the player has, with access to the pilot's rows in the tables.</summary>
public sealed class UserPilotData
{
    public const int MaxStars = 15;

    public int PilotID;
    public int Star;
    public int Level;

    public UserPilotData() { }

    public UserPilotData(int pilotId, int star, int level)
    {
        PilotID = pilotId;
        Star = star;
        Level = level;
    }

    public int GetPilotStarID() => PilotID + Star * 100;

    public int GetPilotLevelID() => Level + (GetPilotShowConfig()?.LevelType ?? 0) * 10000;

    public PilotShowConfig? GetPilotShowConfig() => PilotShowConfigDictionary.GetParam(PilotID);

    public PilotLevelConfig? GetPilotLevelConfig() => FindLevelRow(GetPilotLevelID());

    public PilotLevelConfig? GetNextLevelConfig() => FindLevelRow(GetPilotLevelID() + 1);

    public PilotStarConfig? GetPilotStarConfig() => PilotStarConfigDictionary.GetParam(GetPilotStarID());

    public PilotStarConfig? GetNextStarConfig() => IsStarMax() ? null : PilotStarConfigDictionary.GetParam(GetPilotStarID() + 100);

    public bool IsStarMax() => Star >= MaxStars;

    /// <summary>Whether the pilot has the highest level for the present star.</summary>
    public bool IsLevelMax() => Level >= PlayDataManager.Instance.GetCurPilotMaxLv(GetPilotStarID());

    // Beyond the last level, GetParam would log an error, so Contain is called first.
    private static PilotLevelConfig? FindLevelRow(int id) => PilotLevelConfigDictionary.Contain(id) ? PilotLevelConfigDictionary.GetParam(id) : null;
}
