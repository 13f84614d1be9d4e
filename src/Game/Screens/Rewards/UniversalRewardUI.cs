namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the rewards that are waiting, and gives them to the player when it closes. Opened with their source (ItemWayInfo), whether a video brings more (bool),
/// the video's id (int), whether they are for the time in which the player has rested (bool), the minutes of this rest (int), a text above them (string), and
/// whether to show them on a small strip (bool).
/// </summary>
public sealed class UniversalRewardUI : UIOrderBase, IUnclaimedRewardsWindow
{
    private IRewardsView? rewardsView;
    private Action? videoCallback;
    private bool isHangup;
    private bool obtained;

    public UniversalRewardUI() => (Weight, UINode) = (120, EUINode.UIPopup);

    /// <summary>Whether the rewards are shown on a small strip, which disappears by itself.</summary>
    public bool IsSmall => GetArg<bool>(6);

    public bool BlocksNavigation => !IsSmall;

    public override bool CoversLowerWindows => !IsSmall;

    public override string UIPath => IsSmall ? "MainMenu/UniversalRewardStrip" : base.UIPath;

    /// <summary>The rewards that are shown. More can be added while the window is open.</summary>
    internal IEnumerable<UserTempPackage> Rewards { get; private set; } = [];

    private ItemWayInfo RewardReason => GetArg<ItemWayInfo>(0) ?? ItemWayInfo.Uni;

    /// <summary>Shows the rewards that are waiting now.</summary>
    public override void Refresh()
    {
        SetTips(GetArg<string>(5) is { Length: > 0 } tips ? tips : JoinSourceTexts());
        rewardsView!.Show();
    }

    /// <summary>Shows a text above the rewards, or none if it is empty.</summary>
    public void SetTips(string text)
    {
        Get<Text>("Txt_Tips").Content = text;
        Get("Txt_Tips").SetActive(text.Length > 0);
    }

    /// <param name="callback">Called when a video has doubled the rewards.</param>
    public void SetVBtnCallback(Action callback) => videoCallback = callback;

    /// <summary>Closes the window, and gives the player the rewards.</summary>
    public override void CloseSelf()
    {
        ObtainRewards();
        base.CloseSelf();
    }

    /// <summary>Closes the window without giving the rewards to the player, because another window will show them.</summary>
    public void CloseWithoutGiving()
    {
        obtained = true;
        base.CloseSelf();
    }

    public override void Dispose()
    {
        base.Dispose();
        PopUpManager.Instance.CheckPageHide(isHangup ? PopUpEnum.HangUp : PopUpEnum.Universal, this);
    }

    protected override void InitializeComponent()
    {
        isHangup = GetArg<bool>(3);
        Rewards = TempDataManager.Instance.ReserveFor<UniversalRewardUI>(RewardReason);
        rewardsView = IsSmall ? new SmallRewardsView(this) : new LargeRewardsView(this) { DoubledCallback = OnDoubled };
    }

    // If rewards appear at home without a tap of the player, a text explains where they come from.
    private static string GetSourceText(ItemWayInfo? way) => way switch
    {
        { IsAutoClaimed: true } => LangText.GetText("UniversalReward_LeftOver"),
        { ItemWay: ItemWay.产出_游戏历程 } => GameHistoryControl.DescribeReachedGoals(way.msg),
        { ItemWay: ItemWay.产出_模式3排名奖励 } => LangText.GetText("UniversalReward_Lane"),
        _ => "",
    };

    // Returns a line for each source, but only if every reward has such a line. Otherwise the text would seem to explain the other rewards, too.
    private string JoinSourceTexts()
    {
        string[] lines = [.. Rewards.Select(static reward => GetSourceText(reward.Reason)).Distinct()];
        return lines.Contains("") ? "" : string.Join('\n', lines);
    }

    private void ObtainRewards()
    {
        if (obtained)
            return;
        obtained = true;
        rewardsView?.OnObtaining();
        TempDataManager.Instance.GiveReserved<UniversalRewardUI>(RewardReason);
    }

    private void OnDoubled()
    {
        foreach (var reward in Rewards)
            reward.Reason = reward.Reason?.ForDoubledReward;
        videoCallback?.Invoke();
    }
}
