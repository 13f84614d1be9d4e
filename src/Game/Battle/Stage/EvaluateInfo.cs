namespace Proj_pavik;

/// <summary>What one star of a mission asks for.</summary>
public sealed class EvaluateInfo(int type, int target)
{
    /// <summary>0 to pass, 1 hits taken at most, 2 percent of enemies killed, 3 percent of health left, 4 seconds at most.</summary>
    public int type { get; } = type;

    public int TargetValue { get; } = target;

    /// <summary>Whether the present battle fulfils it.</summary>
    public static bool CheckPassInfo(int type, int target) => false;

    /// <summary>What the present battle has reached.</summary>
    public static int GetCurValue(int type) => 0;

    /// <summary>The three of a mission.</summary>
    public static List<EvaluateInfo> BuildMissionEva(int missionId) => [];

    public bool GetCompleteState() => CheckPassInfo(type, TargetValue);

    /// <summary>What is reached and what is asked for.</summary>
    public string GetText() => "";

    public string GetDesText() => "";

    /// <summary>The same for the window of a won battle.</summary>
    public string GetDesText_WinUI() => "";

    /// <summary>The sprite's name.</summary>
    public string GetIcon() => "";

    /// <summary>1 when the player has this star of the mission.</summary>
    public int GetPlayerValue(int missionId) => 0;
}
