namespace Proj_pavik;

/// <summary>The condition for one star of a mission.</summary>
public sealed class EvaluateInfo(int type, int target)
{
    private const int PassType = 0;
    private const int HitsTakenType = 1;
    private const int KillsType = 2;
    private const int HealthType = 3;
    private const int TimeType = 4;
    private const int MaxStars = 3;

    /// <summary>
    /// The kind of the condition: 0 = win the battle, 1 = take at most so many hits, 2 = kill so many percent of the enemies,
    /// 3 = keep so many percent of the health, 4 = win within so many seconds.
    /// </summary>
    public int type { get; } = type;

    public int TargetValue { get; } = target;

    /// <summary>Returns whether the present battle fulfils the condition with that type and target.</summary>
    public static bool CheckPassInfo(int type, int target) => type switch
    {
        PassType => GetCurValue(type) == 1,
        HitsTakenType or TimeType => GetCurValue(type) <= target,
        KillsType or HealthType => GetCurValue(type) >= target,
        _ => false,
    };

    /// <summary>Returns the value that the present battle has reached for a condition of that type.</summary>
    public static int GetCurValue(int type) => type switch
    {
        PassType => StageDataManager.BattleResult > 0 ? 1 : 0,
        HitsTakenType => StageConstData.BeAttackTime,
        KillsType => StageConstData.GetKillPre(),
        HealthType => (int)(StageDataManager.RuntimePlayer?.GetHPPer() ?? 0),
        TimeType => GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.Settle) ? (int)StageConstData.StartTime : 0,
        _ => 0,
    };

    /// <summary>Returns the conditions for the stars of a mission, three at most.</summary>
    public static List<EvaluateInfo> BuildMissionEva(int missionId)
    {
        if (!MissionDictionary.Contain(missionId) || MissionDictionary.GetParam(missionId) is not { } mission)
            return [];
        var asked = new List<EvaluateInfo>();
        if (mission.isPass == 1)
            asked.Add(new EvaluateInfo(PassType, 1));
        AddCondition(HitsTakenType, mission.BeHitTimes);
        AddCondition(KillsType, mission.KillNumbers);
        AddCondition(HealthType, mission.LeftHP);
        AddCondition(TimeType, mission.PassTime);
        return asked;

        void AddCondition(int type, int target)
        {
            if (target > 0 && asked.Count < MaxStars)
                asked.Add(new EvaluateInfo(type, target));
        }
    }

    public bool GetCompleteState() => CheckPassInfo(type, TargetValue);

    /// <summary>Returns the text that shows the present value and the target.</summary>
    public string GetText() => IsKnownType() ? $"{GetCurValue(type)}/{TargetValue}" : "";

    public string GetDesText()
    {
        if (type == PassType)
            return LangText.GetText("starRequest0");
        return IsKnownType() ? LangText.GetFormat($"starRequest{type}", TargetValue) : "";
    }

    /// <summary>Returns the description for the window after a win, which also shows the value that was reached.</summary>
    public string GetDesText_WinUI()
    {
        if (type == PassType)
            return LangText.GetText("starRequest0");
        return IsKnownType() ? LangText.GetFormat($"starRequest1{type}", GetCurValue(type), TargetValue) : "";
    }

    /// <summary>Returns the name of the sprite for this condition.</summary>
    public string GetIcon() => $"icon_Evaluate_{type}";

    /// <summary>Returns 1 if the player already has this star of the mission, otherwise 0.</summary>
    public int GetPlayerValue(int missionId)
        => MissionDictionary.Contain(missionId) && MissionDictionary.GetParam(missionId) is { } mission
            ? PlayDataManager.Instance.GetStarState(mission, type)
            : 0;

    private bool IsKnownType() => type is >= PassType and <= TimeType;
}
