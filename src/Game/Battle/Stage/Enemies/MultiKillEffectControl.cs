namespace Proj_pavik;

/// <summary>Counts enemies that are killed in quick succession, and shows an effect when such a streak scores enough.</summary>
public sealed class MultiKillEffectControl : RichControlBase<MultiKillEffectControl>
{
    private const int MaxEffectStage = 3;

    private int shownStage;
    private float cooldownEndTime;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Counts a kill. The time in which the next kill has to follow begins anew.</summary>
    /// <param name="risk">How dangerous the enemy was.</param>
    public void AddMultiKillScore(int risk)
    {
        if (Time.ScaledSeconds < cooldownEndTime || !StageConstData.ShowMultiKill || !PvpMonsterConfigDictionary.Contain(risk))
            return;
        StageConstData.MultiKillCount++;
        StageConstData.MultiKillTime = StageConstData.MultiKillTimer = GetTimerByStage(StageConstData.MultiKillCount);
        StageConstData.MultiKillScore += PvpMonsterConfigDictionary.GetParam(risk)!.Score;
    }

    /// <summary>Shows the next effect once the score of the streak is high enough.</summary>
    public void TryShowMultiKillEffect(int score) => TryShowEffectByStage(GetStageByScore(score));

    /// <summary>Called when the next kill has not followed in time: ends the streak.</summary>
    public void CheckTimeOut()
    {
        if (KillStageInfoDictionary.GetParamList().Count < StageConstData.MultiKillCount)
            TryShowEffectByStage(MaxEffectStage);
        ResetMultiKillStage();
    }

    /// <summary>Ends the streak. The next one can only begin after a pause.</summary>
    public void ResetMultiKillStage()
    {
        InitMultiKillStage();
        cooldownEndTime = Time.ScaledSeconds + Constants.MultiKillEffCD / 1000f;
    }

    /// <summary>Forgets the streak, so that the next one can begin at once.</summary>
    public void InitMultiKillStage()
    {
        shownStage = 0;
        cooldownEndTime = 0;
        StageConstData.MultiKillTime = StageConstData.MultiKillTimer = 0;
        StageConstData.MultiKillScore = StageConstData.MultiKillCount = 0;
    }

    private static int GetStageByScore(int score)
    {
        if (score < Constants.MultiKill_1)
            return 0;
        if (score < Constants.MultiKill_2)
            return 1;
        return score < Constants.MultiKill_3 ? 2 : MaxEffectStage;
    }

    // If the table has no row for so many kills, the time that is left stays as it is.
    private static float GetTimerByStage(int kill)
        => KillStageInfoDictionary.Contain(kill) ? KillStageInfoDictionary.GetParam(kill)!.stageTime / 1000f : StageConstData.MultiKillTimer;

    private void TryShowEffectByStage(int stage)
    {
        if (stage <= shownStage)
            return;
        shownStage = stage;
        MsgDispatcher.SendMessage(MyGlobalEventType.ShowKillEffect, stage);
    }
}
