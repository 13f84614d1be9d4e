namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows how long the player has played today, and the boxes that open for this.</summary>
public sealed class OnlineRewardUI : UIOrderBase
{
    // The last box stands a little before the end of the bar. The bar is full so many seconds after this box has opened.
    private const int SecondsAfterLastBox = 190;

    private int displayedSecond = -1;

    public OnlineRewardUI() => Weight = 55;

    private static OnlineTimeControl OnlineTime => OnlineTimeControl.I;

    private static int PlayedSeconds => CountdownManager.Instance.OnlineTime;

    public override void Refresh()
    {
        foreach (var cell in Cells<OnlineRewardItem>("Rewards"))
            cell.Refresh();
        var isWaiting = OnlineTime.CheckBtnState();
        Get<BtnVideo>("Btn_Double").UpdateVisibility(isWaiting && !VideoGifts.CanSkipVideos);
        var button = Get<KitButton>("Btn_Obtain");
        if (isWaiting)
            button.UnlockAndSetLook(ButtonLook.Take);
        else if (OnlineTime.Rewards.FirstOrDefault(static box => box.activity > PlayedSeconds) is { } next)
            button.Lock($"{(next.activity - PlayedSeconds) / 60}:{(next.activity - PlayedSeconds) % 60:00}");
        else
            button.Lock(LangText.GetText("Packs_Tomorrow"));
    }

    public override void OnWakeup() => ShowBoxes();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Img_Close").AddClick(CloseSelf);
        Get<Button>("Btn_Obtain").AddClick(() => ObtainRewards(isDoubled: false));
        Get<BtnVideo>("Btn_Double").newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                ObtainRewards(isDoubled: true);
        });
        ShowBoxes();
        CallEveryFrame(UpdateTime);
    }

    /// <summary>Returns how full the bar is, from 0 to 1. It reaches each box at the moment when the box opens, and grows evenly between two boxes.</summary>
    public static float CheckFill(IReadOnlyList<OnlineReward> boxes, int seconds)
    {
        var next = boxes.Index().FirstOrDefault(box => seconds < box.Item.activity, (Index: -1, Item: null!));
        if (next.Index < 0)
            return boxes.Count == 0 ? 0 : Math.Min(1, (float)seconds / (boxes[^1].activity + SecondsAfterLastBox));
        var (from, begin) = next.Index == 0 ? (0, 0) : (boxes[next.Index - 1].weight, boxes[next.Index - 1].activity);
        return ((next.Item.weight - from) * (float)(seconds - begin) / (next.Item.activity - begin) + from) / 100;
    }

    private static string FormatDuration(int seconds) => seconds switch
    {
        >= 3600 => LangText.GetFormat("leijizaixian2", $"{seconds / 3600}", $"{seconds / 60 % 60:00}", $"{seconds % 60:00}"),
        >= 60 => LangText.GetFormat("leijizaixian3", $"{seconds / 60}", $"{seconds % 60:00}"),
        _ => LangText.GetFormat("leijizaixian1", $"{seconds}"),
    };

    // Shows the boxes of today. A new day may have other boxes than the one before.
    private void ShowBoxes() => Cells<OnlineRewardItem>("Rewards").Show(OnlineTime.Rewards.Index(), static (cell, box) => cell.SetData(box.Item, box.Index));

    private void UpdateTime()
    {
        if (displayedSecond == PlayedSeconds)
            return;
        displayedSecond = PlayedSeconds;
        Get<Text>("Txt_Timer").Content = LangText.GetFormat("leijizaixian", FormatDuration(PlayedSeconds));
        Get<KitBar>("Img_Progress").Show(CheckFill(OnlineTime.Rewards, PlayedSeconds), isAnimated: false);
        Refresh();
    }

    private void ObtainRewards(bool isDoubled)
    {
        OnlineTime.ObtainRewards(isDoubled);
        Refresh();
        if (!OnlineTime.CheckBtnShow())
            CloseSelf();
    }
}
