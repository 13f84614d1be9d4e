using System.Collections;
using Proj_pavik.PbClientMsg;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Where ranked matches begin. It also pays the season that has ended.</summary>
public sealed class PvpMainUI : UIOrderBase
{
    private const int Diamond = 1002;
    private const int Day = 86400;

    private static readonly string[] Places = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    private ItemChoice items = null!;
    private Cells<PvpRankBoxItem> boxes = null!;
    private long seasonEnd;

    public PvpMainUI() => Weight = 50;

    private static PvpMatchControl Match => PvpMatchControl.I;

    private static int FreeLeft => PvpMatchControl.FreeBattlesOfDay - DailyDataControl.I.GetData(StrConst.PvpDailyFreeBattleCount);

    private static UserItemData Price => new(Diamond, ConfigMgr.Instance.constSettingConfig.PvpBattleDiamondCount);

    private static PvpRankConfig? Rank => PvpMatchControl.GetRankConfigByScore(Match.GetPvpRankScore());

    /// <summary>The support items that come along.</summary>
    public List<int> GetAllUseItem() => [.. items.Chosen];

    public override void OnWakeup()
    {
        RefreshShipSlots();
        base.OnWakeup();
    }

    public void RefreshPlayBtn()
    {
        var button = Get<KitButton>("Btn_play");
        button.SetText(FreeLeft > 0 ? $"{LangText.GetText("Battle")} ({FreeLeft})" : LangText.GetText("Battle"));
        button.SetPrice(FreeLeft > 0 ? [] : [Price]);
    }

    public void RefreshSupplyBoxReward()
    {
        var obtained = DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount);
        boxes.Show(Enumerable.Range(0, PvpMatchControl.BoxesOfDay), (cell, place) => cell.SetData(RankRewards.FindBox(Rank), place < obtained, Rank?.IconDuanWei ?? ""));
    }

    protected override void InitializeComponent()
    {
        items = new ItemChoice(Get<ItemScrollViewUI>("UseScrollView"), Get<Text>("ItemNote"));
        boxes = Cells<PvpRankBoxItem>("Content_Box");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_play").AddClick(OnPlayClick);
        Get<Button>("Btn_boxReward").AddClick(static () => Module.Show<PvpRankRewardUI>());
        Get<Button>("StarPower").AddClick(() => Get("StarPower").SetActive(false));
        for (var place = 1; place <= Places.Length; place++)
            Get<Button>($"ShipBtn{place}").AddClick(static () => Module.Show<SwitchShipUI>());
        Hear(MyGlobalEventType.OnChooseShipConfirm, _ => RefreshShipSlots());
        Hear(MyGlobalEventType.UserData_Change, _ => RefreshPlayBtn());

        Match.ConnectMatchServer();
        // Whatever closes it, but not for a match.
        AtEnd(static () =>
        {
            if (Match.State == PLayerStateEnum.Idle)
                Match.Disconnect();
        });
        CheckSeason();
        RefreshSupplyBoxReward();
        RefreshShipSlots();
        items.Show(HomeControl.I.GetSupportItemByType(0));
        RefreshPlayBtn();
        ShowRankRise();
        Run(TickTimers());
    }

    private void CheckSeason()
    {
        var now = ServerControl.GetServerTime();
        PvpSeason.CheckSeason(now);
        seasonEnd = PvpSeason.CalcSeasonEnd(now);
        ShowRank();
    }

    private void ShowRank()
    {
        var score = Math.Max(0, Match.GetPvpRankScore());
        Get("RankIcon").SetActive(Rank is not null);
        if (Rank is not { } rank)
            return;
        Get<Image>("RankIcon").SetSpriteAuto(rank.Icon);
        Get<Text>("RankName").Content = $"{LangText.GetText(rank.Name)} · {Utils_String.GetFullNumber(score)}";
    }

    private void RefreshShipSlots()
    {
        foreach (var (i, place) in Places.Index())
            Get<ShipBtn>($"ShipBtn{i + 1}").SetShipInfo(PlayerShipControl.I.GetShipShowData(place));
    }

    // The battle is paid for when it begins, as the search may find nobody.
    private void OnPlayClick()
    {
        if (FreeLeft <= 0 && UserItemControl.I.GetItemNum(Diamond) < Price.Num)
            UserItemControl.I.TryUseItem(ItemWay.消耗_竞技模式挑战, Diamond, Price.Num, showLack: true);
        else if (!Match.IsWaitMatchRsp)
            Match.MatchApplyReq();
    }

    private void ShowRankRise()
    {
        if (!Match.RiseRankMark || Rank is not { } rank || PvpRankConfigDictionary.GetParam(rank.id - 1) is not { } previous)
            return;
        Get<Image>("Img_rank").SetSpriteAuto(rank.Icon);
        Get<Text>("Txt_Upgrade").Content = LangText.GetText(previous.Name);
        Get<Text>("Txt_UpgradeNext").Content = LangText.GetText(rank.Name);
        Get("StarPower").SetActive(true);
        Match.RiseRankMark = false;
    }

    private IEnumerator TickTimers()
    {
        while (true)
        {
            Get<Text>("Text_reset2").Content = DateTools.SecondToHours(CountdownControl.I.GetCountdownTime(MyGlobalEventType.PvpDailyUpdateTime));
            var left = seasonEnd - ServerControl.GetServerTime();
            if (left <= 0)
                CheckSeason();
            else
                Get<Text>("Text_seasonTime2").Content = left > 2 * Day ? $"{left / Day:00} {LangText.GetText("Season_Days")}" : DateTools.SecondToHours((int)left);
            yield return Wait.RealSeconds(1);
        }
    }
}
