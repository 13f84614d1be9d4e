namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The rewards that wait; closing it takes them. Opened with how they are booked (ItemWayInfo), whether a video brings more (bool), its number
/// (int), whether they are for rest (bool), its minutes (int), a line above them (string), and whether a strip is enough for them (bool).
/// </summary>
public sealed class UniversalRewardUI : UIOrderBase, IWaitingRewards
{
    private IRewardForm? form;
    private Action? videoCallback;
    private bool isHangup;
    private bool obtained;

    public UniversalRewardUI() => (Weight, UINode) = (120, EUINode.UIPopup);

    /// <summary>It is a strip, which goes by itself.</summary>
    public bool IsSmall => GetArg<bool>(6);

    public bool HoldsPlayer => !IsSmall;

    public override bool IsCover => !IsSmall;

    public override string UIPath => IsSmall ? "MainMenu/UniversalRewardStrip" : base.UIPath;

    /// <summary>All that it shows; others may join them.</summary>
    internal IEnumerable<UserTempPackage> Rewards { get; private set; } = [];

    private ItemWayInfo Way => GetArg<ItemWayInfo>(0) ?? ItemWayInfo.Uni;

    /// <summary>Shows what waits now.</summary>
    public override void Refresh()
    {
        SetTips(GetArg<string>(5) is { Length: > 0 } tips ? tips : TellSources());
        form!.Show();
    }

    /// <summary>A line above the rewards.</summary>
    public void SetTips(string text)
    {
        Get<Text>("Txt_Tips").Content = text;
        Get("Txt_Tips").SetActive(text.Length > 0);
    }

    /// <param name="callback">Follows when a video has doubled the rewards.</param>
    public void SetVBtnCallback(Action callback) => videoCallback = callback;

    /// <summary>Whoever closes it, and how, the rewards are the player's.</summary>
    public override void CloseSelf()
    {
        Obtain();
        base.CloseSelf();
    }

    /// <summary>Goes, and leaves what waits to the next window.</summary>
    public void MakeRoom()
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
        (isHangup, Rewards) = (GetArg<bool>(3), TempDataManager.Instance.KeepFor<UniversalRewardUI>(Way));
        form = IsSmall ? new SmallRewards(this) : new LargeRewards(this) { Doubled = OnDoubled };
    }

    // What meets the player at home, without a press, says where it comes from.
    private static string Explain(ItemWayInfo? way) => way switch
    {
        { IsLeftOver: true } => LangText.GetText("UniversalReward_LeftOver"),
        { ItemWay: ItemWay.产出_游戏历程 } => GameHistoryControl.TellGoals(way.msg),
        { ItemWay: ItemWay.产出_模式3排名奖励 } => LangText.GetText("UniversalReward_Lane"),
        _ => "",
    };

    // A line for each source, or none: it would speak for what comes from elsewhere.
    private string TellSources()
    {
        string[] lines = [.. Rewards.Select(static reward => Explain(reward.Way)).Distinct()];
        return lines.Contains("") ? "" : string.Join('\n', lines);
    }

    private void Obtain()
    {
        if (obtained)
            return;
        obtained = true;
        form?.Leave();
        TempDataManager.Instance.ObtainKept<UniversalRewardUI>(Way);
    }

    private void OnDoubled()
    {
        foreach (var reward in Rewards)
            reward.Way = reward.Way?.Doubled;
        videoCallback?.Invoke();
    }
}
