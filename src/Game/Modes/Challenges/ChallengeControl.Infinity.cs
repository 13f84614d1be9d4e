namespace Proj_pavik;

/// <content>The infinity mode: its difficulty, the enemies that its waves borrow from the campaign, and the boxes that a run has brought.</content>
public sealed partial class ChallengeControl
{
    private const int FirstDifficulty = 1;
    private const int WaveIdsPerDifficulty = 10_000;
    private const string SavedBoxKeyPrefix = "InfinityBox_";

    private int selectedDifficulty;
    private bool isBoxMessagePending;

    /// <summary>The boxes that the player has won in the last run and not opened yet, the latest first. They are saved with the game.</summary>
    public List<UserItemData> InfinityBoxData { get; } = [];

    /// <summary>
    /// The difficulty that is chosen on the mode's screen.
    /// If it is set to 0, as after a win, it is the hardest one for which the player has enough power, or the last one flown if that is harder.
    /// </summary>
    public int InfintyCurSelected
    {
        get => selectedDifficulty == 0 ? Math.Max(GetInfinityLastDif(), GetMaxDifficultyForPower()) : selectedDifficulty;
        set
        {
            if (selectedDifficulty == value)
                return;
            selectedDifficulty = value;
            MsgDispatcher.SendMessage(MyGlobalEventType.OnInfinityDifChanged);
        }
    }

    /// <summary>The difficulty that the player flew last.</summary>
    public int GetInfinityLastDif() => Math.Max(FirstDifficulty, PlayDataControl.GetData(StrConst.InfinityLastDif));

    public void SetInfinityLastDif(int difficulty)
        => PlayDataControl.SetData(StrConst.InfinityLastDif, InfinityStageDictionary.Contain(difficulty) ? difficulty : FirstDifficulty);

    /// <summary>Returns how many boxes the player has taken today.</summary>
    public int GetInfinityBoxLeft() => DailyDataControl.GetData(StrConst.InfinityBoxCount);

    /// <summary>Returns whether today's runs still bring boxes.</summary>
    public bool CanWinBoxesToday() => GetInfinityBoxLeft() < ConfigMgr.Instance.constSettingConfig.InfinityBoxMax;

    public void AddInfinityBoxLeft(int count) => DailyDataControl.AddData(StrConst.InfinityBoxCount, count);

    /// <param name="clear">Whether to remove all boxes that were added before.</param>
    public void SetTempBoxData(UserItemData box, bool clear)
    {
        if (clear)
            InfinityBoxData.Clear();
        InfinityBoxData.Insert(0, box);
        SaveBoxes();
    }

    /// <summary>Called when the player opens the boxes: counts those that were won today towards the limit of the day.</summary>
    public void CountAndClearOpenedBoxes()
    {
        AddInfinityBoxLeft(DailyDataControl.GetData(StrConst.PendingInfinityBoxCount));
        ClearBoxData();
    }

    /// <summary>Forgets all boxes, because the player has opened them or begins another run.</summary>
    public void ClearBoxData()
    {
        InfinityBoxData.Clear();
        SaveBoxes();
    }

    /// <summary>Sets whether the mode's screen still has to show a message about the last run.</summary>
    public void SetBoxShowMsg(bool isOwed) => isBoxMessagePending = isOwed;

    /// <summary>Returns whether the mode's screen still has to show a message about the last run. It has to as long as boxes wait to be opened.</summary>
    public bool GetBoxShowMsg() => isBoxMessagePending || InfinityBoxData.Count > 0;

    /// <summary>Returns three numbers for each wave that brings boxes: the kind of the first box, the number of boxes, and the wave, from 1.</summary>
    public List<int> GetInfinityRewardByDif(int difficulty)
        => [.. InfinityWaveDictionary.GetParamList().Where(wave => wave.difficult == difficulty && wave.overDrop.Length > 0)
            .SelectMany(wave => new[] { wave.overDrop[0], wave.overDrop.Length, wave.id - difficulty * WaveIdsPerDifficulty + 1 })];

    /// <summary>Returns the kinds of boxes that the next run can bring.</summary>
    public IEnumerable<int> GetWinnableInfinityBoxIds()
    {
        if (!CanWinBoxesToday())
            return [];
        var waves = InfinityWaveDictionary.GetParamList().Where(wave => wave.difficult == GetInfinityLastDif());
        return waves.SelectMany(static wave => wave.overDrop).Distinct();
    }

    /// <summary>Picks a random wave of the campaign, of the kind in <paramref name="wave"/>; null if the tables have none.</summary>
    public ChildWaveArray? SetChildWavesByWave(InfinityWave? wave)
    {
        if (wave is null)
        {
            CLog.Error("wave不存在");
            return null;
        }

        return CampaignWavePicker.PickRandomWave(wave) is var (stage, index)
            ? StageDictionary.GetNewParam(stage)?.enemyTeamIDs.ElementAtOrDefault(index)
            : null;
    }

    /// <summary>
    /// Picks random waves for a match, each as a text with its stage and its index there.
    /// The opponent's game gets the same texts, so both players fight the same waves.
    /// </summary>
    public List<string> PVPModelWaves(int group, int count)
        => [.. Enumerable.Range(group * WaveIdsPerDifficulty, count).Select(InfinityWaveDictionary.GetParam).OfType<InfinityWave>()
            .Select(CampaignWavePicker.PickRandomWave).OfType<(int Stage, int Index)>().Select(static wave => $"{wave.Stage}_{wave.Index}")];

    /// <summary>Returns whether wave <paramref name="index"/> of the stage may be wave <paramref name="place"/> of a match, both from 0.</summary>
    public bool CanBeMatchWave(int group, int place, int stage, int index)
        => InfinityWaveDictionary.GetParam((group * WaveIdsPerDifficulty) + place) is { } wave && CampaignWavePicker.CanPickWave(wave, stage, index);

    private static int GetMaxDifficultyForPower()
    {
        var power = PlayerPropertiesManager.Instance.TotalPower;
        return InfinityStageDictionary.GetParamList().FindLast(stage => stage.playerRank <= power)?.id ?? FirstDifficulty;
    }

    private void LoadBoxes()
    {
        selectedDifficulty = 0;
        isBoxMessagePending = false;
        InfinityBoxData.Clear();
        for (var i = 0; PlayDataControl.GetData(SavedBoxKeyPrefix + i) is not 0 and var box; i++)
            InfinityBoxData.Add(new UserItemData(box, 1));
    }

    private void SaveBoxes()
    {
        for (var i = 0; i < InfinityBoxData.Count; i++)
            PlayDataControl.SetData(SavedBoxKeyPrefix + i, InfinityBoxData[i].ID);
        for (var i = InfinityBoxData.Count; PlayDataControl.GetData(SavedBoxKeyPrefix + i) != 0; i++)
            PlayDataControl.SetData(SavedBoxKeyPrefix + i, 0);
        DailyDataControl.SetData(StrConst.PendingInfinityBoxCount, InfinityBoxData.Count);
    }
}
