using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The levels of the ladder, with a time limit.</summary>
public sealed class Model19Control : CampaignWaveModelControl<Model19Control>
{
    private NewInfinityConfig? levelConfig;

    private protected override int WaveGroupId => levelConfig?.MissionDif ?? 0;

    // The buffs that the player has from the pass of the ladder. They only work in this mode.
    public override int[] ShipActionIds => NewInfinityControl.I.GetCurNIPassBonus()?.BuffIds ?? [];

    public override void PrepareBattle(Mission? mission)
    {
        StageConstData.OpenAutoBattle = IsFirstMissionPassed;
        StageConstData.DeadTime += NewInfinityControl.I.GetCurNIPassBonus()?.TimeAdd ?? 0;
    }

    protected override void ShowPassResult()
    {
        EasyFunction.TryCloseView<ChallengeDefeatUI>();
        ReportPassToStatistics();
        ShowResult<InfinityWinUI>(TempDataManager.Instance.GetMyTempPackages());
    }

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<ChallengeDefeatUI>();
    }

    private protected override IEnumerable<UserItemData> CalculateRewards() => ApplyGoldFactor(TempDataManager.SplitRewards(levelConfig?.Rewards ?? []));

    private protected override void RecordPass()
    {
        if (levelConfig is null)
            return;
        NewInfinityControl.I.PassNIMission(levelConfig.id);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_NI_Play_Pass_Count, levelConfig.id);
    }

    private protected override void ChooseWaves()
    {
        levelConfig = NewInfinityControl.I.GetCurConfig();
        SelectStage(levelConfig?.TargetMission ?? 0);
    }

    private protected override void OnDeadTimeOver() => LoseByTime();

    // The pass of the ladder can also raise the attack of the player's ship.
    private protected override void PrepareShip(RunTimeShip_P ship)
    {
        if (NewInfinityControl.I.GetCurNIPassBonus() is { AtkAdd: > 0 } bonus)
            BattleActionInterpreter.InterpreterBaseAction(ship, new BaseAction(ActionKey.CA_ATKPer, $"{bonus.AtkAdd}"));
    }
}
