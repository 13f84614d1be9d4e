using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The infinity mode: wave after wave. Before many of them, the player can choose a buff, and after some of them, the player gets boxes.</summary>
public sealed class Model17Control : CampaignWaveModelControl<Model17Control>
{
    private readonly List<UserItemData> boxes = [];
    private InfinityStage? infinityStage;

    private protected override int WaveGroupId => infinityStage?.id ?? 0;

    public override void PrepareBattle(Mission? mission) => BattleBuffControl.I.InitBattleBuffWaves();

    protected override void ShowPassResult()
    {
        ReportPassToStatistics();
        ShowResult<InfinityWinUI>();
    }

    protected override void ShowFailResult()
    {
        SaveBoxRewards();
        ReportFailToStatistics();
        ShowResult<InfinityWinUI>();
    }

    protected override void OnModel_InitiateQuit(object?[]? args)
    {
        SaveBoxRewards();
        ChallengeControl.I.SetBoxShowMsg(true);
        base.OnModel_InitiateQuit(args);
    }

    // The only rewards of this mode are boxes, and SaveBoxRewards takes care of them.
    private protected override IEnumerable<UserItemData> CalculateRewards() => [];

    private protected override void RecordPass()
    {
        SaveBoxRewards();
        ChallengeControl.I.InfintyCurSelected = 0;
    }

    private protected override void ChooseWaves()
    {
        infinityStage = InfinityStageDictionary.GetParam(ChallengeControl.I.GetInfinityLastDif());
        boxes.Clear();
        ChallengeControl.I.ClearBoxData();
        SelectStage(infinityStage?.missionId ?? 0, infinityStage?.waveCount);
    }

    private protected override void OnWaveEnded(InfinityWave? wave)
    {
        if (wave is { overDrop.Length: > 0 })
        {
            boxes.AddRange(wave.overDrop.Select(static box => new UserItemData(box, 1)));
            SaveBoxRewards();
            // The player sees the boxes now, so they must not be lost if the game is closed.
            StartRoutine(SaveNextFrame());
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshBattleBuffWaveInfo, boxes.Count);
    }

    // The player can only get a limited number of boxes a day. If this run has brought too many, the game keeps the last ones, because they are the best.
    private void SaveBoxRewards()
    {
        var room = ConfigMgr.Instance.constSettingConfig.InfinityBoxMax - ChallengeControl.I.GetInfinityBoxLeft();
        var isFirst = true;
        foreach (var box in Enumerable.Reverse(boxes).Take(Math.Max(0, room)))
        {
            ChallengeControl.I.SetTempBoxData(box, isFirst);
            isFirst = false;
        }
    }
}
