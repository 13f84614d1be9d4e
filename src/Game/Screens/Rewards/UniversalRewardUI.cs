namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The rewards that wait; closing it takes them. Opened with how they are booked (ItemWayInfo), whether a video brings more (bool), its number
/// (int), whether they are for rest (bool), its minutes (int), a line above them (string), and whether a strip is enough for them (bool).
/// </summary>
public sealed class UniversalRewardUI : UIOrderBase, IWaitingRewards
{
    private ItemWayInfo itemWay = ItemWayInfo.Uni;
    private IRewardForm? form;
    private Action? videoCallback;
    private bool isHangup;
    private bool obtained;

    public UniversalRewardUI() => (Weight, UINode) = (120, EUINode.UIPopup);

    /// <summary>It is a strip, which goes by itself.</summary>
    public bool IsSmall => GetArg<bool>(6);

    public bool HoldsPlayer => !IsSmall;

    public override string UIPath => IsSmall ? "MainMenu/UniversalRewardStrip" : base.UIPath;

    /// <summary>Shows what waits now.</summary>
    public override void Refresh()
    {
        obtained = false;
        form!.Show();
    }

    /// <summary>Others have come, and are booked in a way of their own.</summary>
    public void Follow(ItemWayInfo way)
    {
        itemWay = way;
        if (IsSmall)
            SetTips(Join(Get<Text>("Txt_Tips").Content, Explain(way)));
        else if (Explain(way) is { Length: > 0 } line)
            SetTips(line);
        Refresh();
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
        (itemWay, isHangup) = (GetArg<ItemWayInfo>(0) ?? ItemWayInfo.Uni, GetArg<bool>(3));
        SetTips(GetArg<string>(5) is { Length: > 0 } tips ? tips : Explain(itemWay));
        form = IsSmall ? new SmallRewards(this) : new LargeRewards(this) { Doubled = OnDoubled };
    }

    /// <summary>What meets the player at home, without a press, says where it comes from: a line for each source.</summary>
    private static string Explain(ItemWayInfo way)
    {
        var line = way.ItemWay switch
        {
            ItemWay.产出_游戏历程 => LangText.GetFormat("UniversalReward_Story", GameHistoryControl.NameGoals(way.msg)),
            ItemWay.产出_模式3排名奖励 => LangText.GetText("UniversalReward_Lane"),
            _ => "",
        };
        if (!TempDataManager.Instance.HasLeftOver)
            return line;
        var leftOver = LangText.GetText("UniversalReward_LeftOver");
        return line.Length > 0 ? Join(line, leftOver) : leftOver;
    }

    // The strip shows the earlier ones as well, and no line speaks for what comes from elsewhere.
    private static string Join(string earlier, string line)
        => earlier.Length == 0 || line.Length == 0 ? "" : string.Join('\n', earlier.Split('\n').Union(line.Split('\n')));

    private void Obtain()
    {
        if (obtained)
            return;
        obtained = true;
        form?.Leave();
        TempDataManager.Instance.ObtainMyTempPackage(itemWay);
    }

    private void OnDoubled()
    {
        itemWay = itemWay.Doubled;
        videoCallback?.Invoke();
    }
}
