namespace Proj_pavik;

/// <summary>The base of modes that the player wins with the event "OnAllWaveEnd", by default when the time is over, even if waves are left.</summary>
public abstract class TimedModelControl<T> : ModelBaseControl<T> where T : TimedModelControl<T>, new()
{
    private protected const float LongBuffOfferPauseSeconds = 0.5f;

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.OnAllWaveEnd, _ => StopWavesAndFinishStage());
    }

    private protected override void OnDeadTimeOver() => MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);

    private protected void StopWavesAndFinishStage()
    {
        StopWaves();
        StartRoutine(WaitForShipAndFinishStage(StageConstData.C_Stage));
    }
}
