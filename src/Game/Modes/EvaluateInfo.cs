namespace Proj_pavik;

/// <summary>What one star of a mission asks for.</summary>
public sealed class EvaluateInfo(int type, int target)
{
    private const int Passing = 0;
    private const int Hits = 1;
    private const int Kills = 2;
    private const int Health = 3;
    private const int Seconds = 4;
    private const int MostStars = 3;

    /// <summary>0 to pass, 1 hits taken at most, 2 percent of enemies killed, 3 percent of health left, 4 seconds at most.</summary>
    public int type { get; } = type;

    public int TargetValue { get; } = target;

    /// <summary>Whether the present battle fulfils it.</summary>
    public static bool CheckPassInfo(int type, int target) => type switch
    {
        Passing => GetCurValue(type) == 1,
        Hits or Seconds => GetCurValue(type) <= target,
        Kills or Health => GetCurValue(type) >= target,
        _ => false,
    };

    /// <summary>What the present battle has reached.</summary>
    public static int GetCurValue(int type) => type switch
    {
        Passing => StageDataManager.BattleResult > 0 ? 1 : 0,
        Hits => StageConstData.BeAttackTime,
        Kills => StageConstData.GetKillPre(),
        Health => (int)(StageDataManager.RuntimePlayer?.GetHPPer() ?? 0),
        Seconds => GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.Settle) ? (int)StageConstData.StartTime : 0,
        _ => 0,
    };

    /// <summary>Those of a mission, three at most.</summary>
    public static List<EvaluateInfo> BuildMissionEva(int missionId)
    {
        if (!MissionDictionary.Contain(missionId) || MissionDictionary.GetParam(missionId) is not { } mission)
            return [];
        var asked = new List<EvaluateInfo>();
        if (mission.isPass == 1)
            asked.Add(new EvaluateInfo(Passing, 1));
        Add(Hits, mission.BeHitTimes);
        Add(Kills, mission.KillNumbers);
        Add(Health, mission.LeftHP);
        Add(Seconds, mission.PassTime);
        return asked;

        void Add(int type, int target)
        {
            if (target > 0 && asked.Count < MostStars)
                asked.Add(new EvaluateInfo(type, target));
        }
    }

    public bool GetCompleteState() => CheckPassInfo(type, TargetValue);

    /// <summary>What is reached and what is asked for.</summary>
    public string GetText() => IsKnown() ? $"{GetCurValue(type)}/{TargetValue}" : "";

    public string GetDesText() => type == Passing ? LangText.GetText("starRequest0") : IsKnown() ? LangText.GetFormat($"starRequest{type}", TargetValue) : "";

    /// <summary>The same for the window of a won battle.</summary>
    public string GetDesText_WinUI()
        => type == Passing ? LangText.GetText("starRequest0") : IsKnown() ? LangText.GetFormat($"starRequest1{type}", GetCurValue(type), TargetValue) : "";

    /// <summary>The sprite's name.</summary>
    public string GetIcon() => $"icon_Evaluate_{type}";

    /// <summary>1 when the player has this star of the mission.</summary>
    public int GetPlayerValue(int missionId)
        => MissionDictionary.Contain(missionId) && MissionDictionary.GetParam(missionId) is { } mission ? PlayDataManager.Instance.GetStarState(mission, type) : 0;

    private bool IsKnown() => type is >= Passing and <= Seconds;
}
