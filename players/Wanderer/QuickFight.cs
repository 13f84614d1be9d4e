using Proj_pavik;

namespace Pavik.Players;

/// <summary>Decides battles at once, as far as the player's power allows.</summary>
public static class QuickFight
{
    /// <summary>Of what a battle asks for: a good pilot wins with a little less.</summary>
    public const double LeastPower = 0.9;

    private static readonly TimeSpan Length = TimeSpan.FromMinutes(2);

    public static bool Decide()
    {
        var asked = MissionDictionary.GetParam(StageConstData.C_Stage?.id ?? 0)?.Recpower ?? 0;
        var isWon = PlayerPropertiesManager.Instance.GetTotalRank() >= asked * LeastPower;
        if (isWon)
            GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
        Runtime.Current.Device.UtcNow += Length;
        return isWon;
    }
}
