using Proj_pavik;

namespace Pavik.Players;

/// <summary>Decides battles without flying them: the player wins if the power is high enough.</summary>
public static class QuickFight
{
    /// <summary>The share of the power that a battle asks for which is enough to win it, because a good pilot needs a little less.</summary>
    public const double MinPowerShare = 0.9;

    private static readonly TimeSpan BattleDuration = TimeSpan.FromMinutes(2);

    public static bool FinishBattleByPower()
    {
        var asked = MissionDictionary.GetParam(StageConstData.C_Stage?.id ?? 0)?.Recpower ?? 0;
        var isWon = PlayerPropertiesManager.Instance.GetTotalRank() >= asked * MinPowerShare;
        if (isWon)
            GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
        Runtime.Current.Device.UtcNow += BattleDuration;
        return isWon;
    }
}
