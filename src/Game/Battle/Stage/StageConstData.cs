namespace Proj_pavik;

/// <summary>The battle being played, or made ready.</summary>
public static class StageConstData
{
    private const int FirstStage = 1001;

    private static readonly DataRegister stageDataRegister = new();
    private static Stage? stage;

    /// <summary>The battle's mode.</summary>
    public static int ModelID { get; set; }

    /// <summary>Against other players, who cannot wait.</summary>
    public static bool IsMatch => ModelID is (int)ReportGameMode.Pvp or (int)ReportGameMode.SurPvp;

    /// <summary>The first stage of all when none was chosen.</summary>
    public static Stage? C_Stage
    {
        get => stage ??= StageDictionary.GetParam(FirstStage);
        set => stage = value;
    }

    /// <summary>The rows of the player's ships.</summary>
    public static int[] AllShipIDs { get; set; } = [];

    /// <summary>Sets one of the counters that battle actions, modes and effects keep by name.</summary>
    public static void SetStageData(string key, int value) => stageDataRegister.SetData(key, value);

    public static void AddStageData(string key, int amount) => stageDataRegister.AddData(key, amount);

    /// <summary>0 for a key that was never set.</summary>
    public static int GetStageData(string key) => stageDataRegister.GetValue(key, 0);
}
