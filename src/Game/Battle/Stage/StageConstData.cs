namespace Proj_pavik;

/// <summary>The battle being played, or made ready.</summary>
public static class StageConstData
{
    private const int FirstStage = 1001;

    /// <summary>The battle's mode.</summary>
    public static int ModelID
    {
        get => Current.ModelId;
        set => Current.ModelId = value;
    }

    /// <summary>Against other players, who cannot wait.</summary>
    public static bool IsMatch => ModelID is (int)ReportGameMode.Pvp or (int)ReportGameMode.SurPvp;

    /// <summary>The first stage of all when none was chosen.</summary>
    public static Stage? C_Stage
    {
        get => Current.Stage ??= StageDictionary.GetParam(FirstStage);
        set => Current.Stage = value;
    }

    /// <summary>The rows of the player's ships.</summary>
    public static int[] AllShipIDs
    {
        get => Current.ShipIds;
        set => Current.ShipIds = value;
    }

    private static Battle Current => PerGame<Battle>.Instance;

    /// <summary>Sets one of the counters that battle actions, modes and effects keep by name.</summary>
    public static void SetStageData(string key, int value) => Current.Counters.SetData(key, value);

    public static void AddStageData(string key, int amount) => Current.Counters.AddData(key, amount);

    /// <summary>0 for a key that was never set.</summary>
    public static int GetStageData(string key) => Current.Counters.GetValue(key, 0);

    private sealed class Battle
    {
        public readonly DataRegister Counters = new();
        public int ModelId;
        public Stage? Stage;
        public int[] ShipIds = [];
    }
}
