namespace Proj_pavik;

/// <summary>Counts kills that follow each other closely.</summary>
public sealed class MultiKillEffectControl : RichControlBase<MultiKillEffectControl>
{
    private const int HighestStage = 3;

    private int shownStage;
    private float cooldownEnd;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Each kill begins the time for the next anew.</summary>
    /// <param name="risk">How dangerous the enemy was.</param>
    public void AddMultiKillScore(int risk)
    {
        if (Time.Now < cooldownEnd || !StageConstData.ShowMultiKill || !PvpMonsterConfigDictionary.Contain(risk))
            return;
        StageConstData.MultiKillCount++;
        StageConstData.MultiKillTime = StageConstData.MultiKillTimer = GetTimerByStage(StageConstData.MultiKillCount);
        StageConstData.MultiKillScore += PvpMonsterConfigDictionary.GetParam(risk)!.Score;
    }

    /// <summary>Shows the next stage once the score has reached it.</summary>
    public void TryShowMultiKillEffect(int score) => TryShowEffectByStage(GetStageByScore(score));

    /// <summary>The time for another kill is over.</summary>
    public void CheckTimeOut()
    {
        if (KillStageInfoDictionary.GetParamList().Count < StageConstData.MultiKillCount)
            TryShowEffectByStage(HighestStage);
        ResetMultiKillStage();
    }

    /// <summary>The streak is over, and the next one cannot begin at once.</summary>
    public void ResetMultiKillStage()
    {
        InitMultiKillStage();
        cooldownEnd = Time.Now + Constants.MultiKillEffCD / 1000f;
    }

    /// <summary>A battle begins.</summary>
    public void InitMultiKillStage()
    {
        (shownStage, cooldownEnd) = (0, 0);
        StageConstData.MultiKillTime = StageConstData.MultiKillTimer = 0;
        StageConstData.MultiKillScore = StageConstData.MultiKillCount = 0;
    }

    private static int GetStageByScore(int score)
        => score < Constants.MultiKill_1 ? 0 : score < Constants.MultiKill_2 ? 1 : score < Constants.MultiKill_3 ? 2 : HighestStage;

    // Kills beyond the table keep the time that runs.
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
