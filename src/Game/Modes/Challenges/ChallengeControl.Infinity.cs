namespace Proj_pavik;

/// <content>The infinity mode: its difficulty, whom its waves borrow from the campaign, and the boxes that a run has brought.</content>
public sealed partial class ChallengeControl
{
    private const int FirstDifficulty = 1;
    private const int WavesOfDifficulty = 10_000;
    private const string KeptBox = "InfinityBox_";

    private int selectedDifficulty;
    private bool owesBoxMessage;

    /// <summary>What the last run has brought and nobody has opened yet, the latest first. It outlasts the game.</summary>
    public List<UserItemData> InfinityBoxData { get; } = [];

    /// <summary>The difficulty that is chosen on the mode's screen. With 0, as at first and after a win, it is the hardest for which the player has the power, or the last one flown if that is harder.</summary>
    public int InfintyCurSelected
    {
        get => selectedDifficulty == 0 ? Math.Max(GetInfinityLastDif(), FindHardest()) : selectedDifficulty;
        set
        {
            if (selectedDifficulty == value)
                return;
            selectedDifficulty = value;
            MsgDispatcher.SendMessage(MyGlobalEventType.OnInfinityDifChanged);
        }
    }

    /// <summary>The difficulty that the player flew last.</summary>
    public int GetInfinityLastDif() => Math.Max(FirstDifficulty, Progress.GetData(StrConst.InfinityLastDif));

    public void SetInfinityLastDif(int difficulty)
        => Progress.SetData(StrConst.InfinityLastDif, InfinityStageDictionary.Contain(difficulty) ? difficulty : FirstDifficulty);

    /// <summary>Boxes taken today.</summary>
    public int GetInfinityBoxLeft() => Today.GetData(StrConst.InfinityBoxCount);

    /// <summary>Whether today's runs still bring boxes.</summary>
    public bool HasRoomForBoxes() => GetInfinityBoxLeft() < ConfigMgr.Instance.constSettingConfig.InfinityBoxMax;

    public void AddInfinityBoxLeft(int count) => Today.AddData(StrConst.InfinityBoxCount, count);

    /// <param name="clear">The box is the first of another run.</param>
    public void SetTempBoxData(UserItemData box, bool clear)
    {
        if (clear)
            InfinityBoxData.Clear();
        InfinityBoxData.Insert(0, box);
        KeepBoxes();
    }

    /// <summary>They are opened, and count for today if they were won today.</summary>
    public void CountBoxes()
    {
        AddInfinityBoxLeft(Today.GetData(StrConst.InfinityBoxWaiting));
        ClearBoxData();
    }

    /// <summary>They are opened, or another run begins.</summary>
    public void ClearBoxData()
    {
        InfinityBoxData.Clear();
        KeepBoxes();
    }

    /// <summary>The mode's screen owes the player a word about his last run.</summary>
    public void SetBoxShowMsg(bool isOwed) => owesBoxMessage = isOwed;

    /// <summary>As long as boxes wait it does, also when the game was closed before they were opened.</summary>
    public bool GetBoxShowMsg() => owesBoxMessage || InfinityBoxData.Count > 0;

    /// <summary>For each wave that brings boxes: the first of them, how many, and the wave from 1.</summary>
    public List<int> GetInfinityRewardByDif(int difficulty)
        => [.. InfinityWaveDictionary.GetParamList().Where(wave => wave.difficult == difficulty && wave.overDrop.Length > 0)
            .SelectMany(wave => new[] { wave.overDrop[0], wave.overDrop.Length, wave.id - difficulty * WavesOfDifficulty + 1 })];

    /// <summary>The kinds of boxes that the next run can bring.</summary>
    public IEnumerable<int> GetInfinityLoot()
        => HasRoomForBoxes() ? InfinityWaveDictionary.GetParamList().Where(wave => wave.difficult == GetInfinityLastDif()).SelectMany(static wave => wave.overDrop).Distinct() : [];

    /// <summary>Borrows somebody's wave for this one; none when the rows name nobody.</summary>
    public ChildWaveArray? SetChildWavesByWave(InfinityWave? wave)
    {
        if (wave is null)
        {
            CLog.Error("wave不存在");
            return null;
        }

        return BorrowedWave.Draw(wave) is var (stage, index) ? StageDictionary.GetNewParam(stage)?.enemyTeamIDs.ElementAtOrDefault(index) : null;
    }

    /// <summary>The same for the waves of a match, each as its stage and place in it, so that both players meet them.</summary>
    public List<string> PVPModelWaves(int group, int count)
        => [.. Enumerable.Range(group * WavesOfDifficulty, count).Select(InfinityWaveDictionary.GetParam).OfType<InfinityWave>()
            .Select(BorrowedWave.Draw).OfType<(int Stage, int Index)>().Select(static wave => $"{wave.Stage}_{wave.Index}")];

    /// <summary>Whether a match can have that wave of the stage at that place of its own, from 0.</summary>
    public bool IsPVPModelWave(int group, int place, int stage, int index)
        => InfinityWaveDictionary.GetParam((group * WavesOfDifficulty) + place) is { } wave && BorrowedWave.CanDraw(wave, stage, index);

    private static int FindHardest()
    {
        var power = PlayerPropertiesManager.Instance.TotalRank;
        return InfinityStageDictionary.GetParamList().FindLast(stage => stage.playerRank <= power)?.id ?? FirstDifficulty;
    }

    private void LoadBoxes()
    {
        (selectedDifficulty, owesBoxMessage) = (0, false);
        InfinityBoxData.Clear();
        for (var i = 0; Progress.GetData(KeptBox + i) is not 0 and var box; i++)
            InfinityBoxData.Add(new UserItemData(box, 1));
    }

    private void KeepBoxes()
    {
        for (var i = 0; i < InfinityBoxData.Count; i++)
            Progress.SetData(KeptBox + i, InfinityBoxData[i].ID);
        for (var i = InfinityBoxData.Count; Progress.GetData(KeptBox + i) != 0; i++)
            Progress.SetData(KeptBox + i, 0);
        Today.SetData(StrConst.InfinityBoxWaiting, InfinityBoxData.Count);
    }
}
