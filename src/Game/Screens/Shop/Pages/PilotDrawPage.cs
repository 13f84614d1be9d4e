using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The page where the player draws pilots at random, once or ten times together. One draw a day is free. All other draws cost diamonds or an item called letters.</summary>
public sealed class PilotDrawPage : ShopPage
{
    private const UniversalDrawType Pool = UniversalDrawType.Activity_Pilot;
    private const int Letter = 3004;
    private const int DrawsAtOnce = 10;

    // After so many draws, the player gets an extra reward. There are two of these rewards, which alternate.
    private const int Milestone = 25;

    private const float FreeTipSeconds = 0.5f;
    private const float FirstTurnAfter = 0.25f;
    private const float TurnStep = 0.12f;
    private const float RewardsAfter = 2.1f;
    private const float ButtonsAfter = 0.4f;

    private bool pilotDrawing;

    private static UniversalDrawControl Draws => UniversalDrawControl.I;

    private static PilotControl Pilots => PilotControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    private static int Letters => UserItemControl.I.GetItemNum(Letter);

    public override void Refresh()
    {
        RefreshPilot();
        RefreshPilotPanel();
    }

    public override void Wake()
    {
        // If a draw is under way, the game first shows what it has brought.
        if (!pilotDrawing)
            GiveMilestones();
        Refresh();
    }

    protected override void Awake()
    {
        ShowMilestone("Btn_Reward1", 0);
        ShowMilestone("Btn_Reward2", 1);
        Get<Button>("Btn_DrawOnce").AddClick(() => Draw(1));
        Get<Button>("Btn_DrawTen").AddClick(() => Draw(DrawsAtOnce));
        Get<Button>("Btn_DrawInfo").AddClick(static () => FerroxEntry.GetModule<UIModule>().Show<RuleUI>(Draws.GetOrignalDrawConfig(Pool)?.TipId ?? 0));
        Get<Button>("Btn_Pack").AddClick(static () => FerroxEntry.GetModule<UIModule>().Show<PilotStoreUI>());
        Hear(MyGlobalEventType.CD_PilotFree, _ => RefreshPilot());
        Run(ShowFreeTime());
    }

    private static UserItemData GetMilestone(int place) => TempDataManager.SplitRewards(Constants.PilotDrawReward).ElementAtOrDefault(place);

    /// <summary>Returns the price in letters. If the player has no letters, the price is in diamonds. If the player has too few, it includes the price of the missing letters.</summary>
    private static UserItemData[] GetPrice(int count)
    {
        if (Letters == 0)
            return [new UserItemData(Currency.Diamonds, count == 1 ? Constants.PilotBoxDiamond : Constants.PilotBoxDiamondTen)];
        if (Letters >= count)
            return [new UserItemData(Letter, count)];
        return [new UserItemData(Letter, Letters), UserItemControl.GetPrice(STRItemDictionary.GetParam(Letter)!, count - Letters)];
    }

    private bool TryPay(int count)
    {
        if (GetPrice(count) is [var price])
            return UserItemControl.I.TryUseItem(ItemWayInfo.Default, price, showLack: true);
        FerroxEntry.GetModule<UIModule>().Show<BuyTipUI>(Letter, (Action<int, int>)((_, _) => Draw(count)), 1, count - Letters);
        return false;
    }

    private static (int Rarity, bool IsGuaranteed) GetWorth(UserItemData answer)
        => (STRItemDictionary.GetParam(answer.ID)?.Rate ?? 0, Draws.GetDrawGuarenteeState(Pool, [answer]).IsSmall);

    private static void GiveMilestones()
    {
        var calls = Draws.GetDrawCount(Pool);
        var given = PlayDataControl.I.GetData(StrConst.PilotDrawRewardClaimNum);
        var rewards = new List<UserItemData>();
        for (; calls >= Milestone * (given + 1); given++)
            rewards.Add(GetMilestone(given % 2));
        if (rewards.Count == 0)
            return;
        PlayDataControl.I.SetData(StrConst.PilotDrawRewardClaimNum, given);
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_装备宝箱_进度, tips: LangText.GetFormat("pilotDrawThanks", calls));
    }

    private void ShowMilestone(string cell, int place)
    {
        var reward = GetMilestone(place);
        if (STRItemDictionary.GetParam(reward.ID) is { } row)
            Get<KitCell>(cell).Show(row.Rate, row.Sprite, $"x{reward.Num}");
        Get<Button>(cell).AddClick(() => UserItemControl.I.CheckItemDetail(reward.ID));
    }

    private void RefreshPilot()
    {
        var isFree = Pilots.HasPilotFree();
        Get("Txt_FreeTip").SetActive(!isFree);
        Get<KeyedText>("Txt_DrawOnce").Key = isFree ? "mianfeizhaomu" : "zhaomu1";
        // Beside the letters of the price, the button has no room for a mark.
        Get<KitButton>("Btn_DrawOnce").HasMark = isFree;
        Get<KitButton>("Btn_DrawOnce").Show(isFree ? ButtonLook.Take : ButtonLook.Go);
        ShowPrice("Btn_DrawOnce", isFree ? [] : GetPrice(1));
        ShowPrice("Btn_DrawTen", GetPrice(DrawsAtOnce));
        ShowStore();
    }

    // While the cells turn over, the button to the store is hidden, so that the player doesn't leave before seeing the result.
    private void ShowStore() => Get("Btn_Pack").SetActive(!Get("Letters").ActiveSelf && HomeControl.CheckJumpUI(UIEnum.PilotShopUI, showMessage: false));

    private void ShowPrice(string button, UserItemData[] price)
    {
        var face = Get<KitButton>(button);
        // Nothing else on the page shows how many letters the player has, so the button for a single draw does.
        face.Price!.Tags[0].ShowsHeld = price is [{ ID: Letter, Num: 1 }];
        face.SetPrice(price);
    }

    private void RefreshPilotPanel()
    {
        var calls = Draws.GetDrawCount(Pool) % (2 * Milestone);
        Get<Text>("Txt_Progress1").Content = GoalCount.Write(calls, Milestone);
        Get<Text>("Txt_Progress2").Content = GoalCount.Write(calls, 2 * Milestone);
        Get<KitBar>("Img_Bar1").Show((float)calls / Milestone, isAnimated: false);
        Get<KitBar>("Img_Bar2").Show((float)(calls - Milestone) / Milestone, isAnimated: false);
        Get<KitCell>("Btn_Reward1").IsTaken = calls >= Milestone;
        Get<Text>("Txt_Tip").Content = LangText.GetFormat("pilotDrawTip", Draws.GetDrawLeftTime(Pool, isBig: false), Draws.GetDrawLeftTime(Pool, isBig: true));
    }

    private void Draw(int count)
    {
        if (pilotDrawing || Draws.GetOrignalDrawConfig(Pool) is null)
            return;
        var isFree = count == 1 && Pilots.HasPilotFree();
        if (isFree)
            Pilots.UsePilotFree();
        else if (!TryPay(count))
            return;
        pilotDrawing = true;
        // The cells turn over in this order, so that the best reward comes last.
        List<UserItemData> answers = [.. Draws.DrawRewards(Pool, count).OrderBy(GetWorth)];
        // The order is reversed, because if several rewards are equally rare, the reward window shows the first of them large.
        TempDataManager.Instance.AddTempPackages([.. Enumerable.Reverse(answers)], keepPending: false);
        TempDataManager.Instance.MergePackages();
        TempDataManager.Instance.KeepFor<PilotDrawPage>();
        Present(answers);
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess, ActivityType.PilotDraw, isFree ? "Free" : "Buy", $"{count}", "Pilot", $"{Draws.GetDrawCount(Pool)}", "");
    }

    private async void Present(List<UserItemData> answers)
    {
        ShowLetters(areShown: true);
        AutoSound.PlaySound(AudioDefine.ui_box02_2033);
        AutoSound.PlaySound(AudioDefine.pilot_draw_2041);
        _ = Run(TurnOver(answers));
        await Wait.RealSeconds(RewardsAfter);
        // The rewards are also shown if the player has left the shop by then.
        TempDataManager.Instance.ShowKept<PilotDrawPage>(ItemWayInfo.Default);
        pilotDrawing = false;
        if (m_isDispose)
            return;
        // The reward window now shows what the player has drawn, so the cells aren't needed any more.
        Get("Letters").SetActive(false);
        await Wait.RealSeconds(ButtonsAfter);
        if (m_isDispose)
            return;
        ShowLetters(areShown: false);
        Refresh();
    }

    private void ShowLetters(bool areShown)
    {
        Get("Letters").SetActive(areShown);
        Get("Node_Bottom").SetActive(!areShown);
        Get("Btn_DrawInfo").SetActive(!areShown);
        ShowStore();
    }

    private IEnumerator TurnOver(List<UserItemData> answers)
    {
        var letters = Cells<CallCell>("Letters");
        letters.Show(answers, static (cell, answer) => cell.Show(Letter, answer));
        yield return Wait.RealSeconds(FirstTurnAfter);
        for (var i = 0; i < letters.Count; i++)
        {
            letters[i].TurnOver(isBest: i == letters.Count - 1);
            yield return Wait.RealSeconds(TurnStep);
        }
    }

    private IEnumerator ShowFreeTime()
    {
        while (true)
        {
            Get<Text>("Txt_FreeTip").Content = LangText.GetFormat("pliotFreeTip", Pilots.GetPilotFreeTime());
            yield return Wait.RealSeconds(FreeTipSeconds);
        }
    }
}
