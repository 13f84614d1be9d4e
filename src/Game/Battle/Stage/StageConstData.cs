namespace Proj_pavik;

/// <summary>The battle being played, or made ready.</summary>
public static class StageConstData
{
    private const int FirstStage = 1001;

    private static Stage? stage;

    public static int ModelID { get; set; }

    /// <summary>The first stage of all when none was chosen.</summary>
    public static Stage? C_Stage
    {
        get => stage ??= StageDictionary.GetParam(FirstStage);
        set => stage = value;
    }

    /// <summary>The rows of the player's ships.</summary>
    public static int[] AllShipIDs { get; set; } = [];
}
