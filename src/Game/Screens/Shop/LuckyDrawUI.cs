/*
 * Runs the lucky wheel: a free turn or one paid by a video leads to RollWheel, which draws the
 * prize, stores it, counts the turn and only then starts the animation. The animation therefore
 * decides nothing; it just leads the light to a field already drawn. ShowPrize reveals the stored
 * prize, either at the end of the animation or when the window closes. While isSpinning is set,
 * new turns, milestone rewards and the close button are blocked.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The lucky wheel. The player can turn it a few times a day, wins the prize of one field each time, and gets extra rewards for many turns.</summary>
public sealed class LuckyDrawUI : UIOrderBase
{
    private const float RefreshIntervalSeconds = 0.25f;
    /// <summary>
    /// The chance of a triple prize is given in ten-thousandths, so 2500 is about a quarter.
    /// </summary>
    private const int FullChance = 10000;

    private const int BlinkCount = 8;
    private const float BlinkIntervalSeconds = 0.1f;
    private const float RewardDelaySeconds = 0.3f;
    private const float ButtonDelaySeconds = 0.2f;

    private List<Fortunewheel> wheelFields = [];
    private bool isSpinning;

    public LuckyDrawUI() => Weight = 40;

    public LampWheel Wheel { get; } = new(laps: 5, accelSteps: 6, decelSteps: 6);

    private static LuckyDrawControl LuckyDrawControl => LuckyDrawControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    private static long SecondsUntilFree => CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_LuckyDrawFreeTime);

    public override void Refresh()
    {
        RefreshProgress();
        RefreshWheel();
        RefreshSpinsLeft();
    }

    /// <summary>Closes the window. If the wheel is still turning, the player sees the prize at once.</summary>
    public override void CloseSelf()
    {
        // Comes before the base call, so that the prize reserved for this window is shown before
        // the window goes.
        ShowPrize();
        base.CloseSelf();
    }

    protected override void Awake()
    {
        base.Awake();
        Wheel.InstantiateNoNewItem(Get("Lantern"));
        Get<Button>("Btn_Close").AddClick(() =>
        {
            if (!isSpinning)
                CloseSelf();
        });
        Get<Button>("Btn_Free").AddClick(SpinForFree);
        Get<BtnVideo>("Btn_Ad").newAddVideoPlayCallBack(SpinForVideo);
        Listen(MyGlobalEventType.RefreshLuckyDraw, _ => Refresh());
        Run(RefreshSpinsPeriodically());
        BannerADControl.I.TryShowDuringWindow(this);
        GameStatistics.ReportOpenUI(UIOpenName.spin);
    }

    /// <summary>
    /// Draws a field by weight, by taking weights off a random number until it reaches zero or
    /// less. With weights 10, 30 and 60, a draw of 35 leaves 25 after the first field and -5 after
    /// the second, which wins. A field of weight 0 can't win, because the draw starts at 1. The
    /// list must not be empty.
    /// </summary>
    private static Fortunewheel PickWheelSlot(List<Fortunewheel> fields)
    {
        var rest = RandomHelper.Random(1, fields.Sum(static field => field.RWeight));
        return fields.First(field =>
        {
            rest -= field.RWeight;
            return rest <= 0;
        });
    }

    private void RefreshProgress()
    {
        if (LuckyDrawControl.GetCurFortuneWheelTop() is not { } cycle)
            return;
        var full = cycle.NeedCount[^1];
        var way = Get("Rect_Bar").RectTransform.Rect.Width;
        // Without the cast, the division of whole numbers would give 0 until the bar is full.
        Get<KitBar>("Rect_Bar").Show((float)LuckyDrawControl.CurRollCount / full);
        Cells<LuckyDrawTopItem>("Reward_Top").Show(Enumerable.Range(0, cycle.NeedCount.Length), (cell, step) =>
        {
            // The function is evaluated at the tap, so it sees whether the wheel is turning then,
            // not now.
            cell.SetData(cycle, step, () => !isSpinning);
            var half = cell.rectTransform.Rect.Width / 2;
            // Milestones stand in proportion to their turns, but the cap keeps the last cell
            // inside the bar. With a bar of 600, a cell of 100 and 30 turns in all, the one for 15
            // turns stands at 300 and the last at 550.
            cell.rectTransform.AnchoredPosition = new Vector2(Math.Min(way * cycle.NeedCount[step] / full, way - half), 0);
        });
    }

    private void RefreshWheel()
    {
        // A new cycle may have begun, with other fields; the light stays where it was.
        wheelFields = LuckyDrawControl.GetCurFortuneWheels();
        Wheel.ShowPrizes([.. wheelFields.Select(static field => new UserItemData(field.RId, field.RNum))]);
    }

    private void RefreshSpinsLeft()
    {
        // The checks below go from the strongest lock to none: no turns left today, then the
        // countdown, where 125 seconds read "02:05", then a usable button.
        var left = Math.Max(0, LuckyDrawControl.RemainingCount);
        Get<Text>("Txt_Remain").Content = LangText.GetFormat("Wheel_Left", left);
        Get<BtnVideo>("Btn_Ad").SetBtnEnable(left > 0);
        var button = Get<KitButton>("Btn_Free");
        if (left == 0)
            button.Lock(LangText.GetText("Wheel_Tomorrow"));
        else if (SecondsUntilFree is > 0 and var seconds)
            button.Lock($"{seconds / 60:00}:{seconds % 60:00}");
        else
            button.UnlockAndSetLook(ButtonLook.Go);
    }

    private IEnumerator RefreshSpinsPeriodically()
    {
        while (true)
        {
            // Polling keeps the countdown text current and unlocks the button when the time is up.
            yield return Wait.RealSeconds(RefreshIntervalSeconds);
            RefreshSpinsLeft();
        }
    }

    private void SpinForFree()
    {
        // The turning wheel is checked first, so a tap during the animation brings up no message
        // about missing turns.
        if (isSpinning || !HasSpinOrNotify() || SecondsUntilFree > 0)
            return;
        VideoGifts.RecordFreeGift();
        // After the last turn of a day there is nothing to count down to.
        if (LuckyDrawControl.RemainingCount > 1)
        {
            // An old countdown that ends in this very second would block the new one.
            CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_LuckyDrawFreeTime);
            var end = CountdownManager.UnitTime + Constants.Fortunewheel_CoolDown;
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_LuckyDrawFreeTime, end, MyGlobalEventType.CD_LuckyDrawFreeTimeOver, []);
        }

        // Must come after the countdown check, because it counts this turn. Up to here
        // RemainingCount still includes it, so 1 means that this is the last.
        RollWheel(1);
    }

    private void SpinForVideo(bool isWatched)
    {
        // A video may end after the window has closed or while the wheel turns; then no turn is
        // used. The free countdown plays no part here.
        if (m_isDispose || isSpinning || !isWatched || !HasSpinOrNotify())
            return;
        Get<BtnVideo>("Btn_Ad").RecordUse();
        RollWheel(Utils_Random.GetRandom(0, FullChance) <= Constants.LuckyDrawMulty_3 ? 3 : 2);
    }

    private static void ShowPrize() => TempDataManager.Instance.ShowReserved<LuckyDrawUI>(ItemWay.产出_幸运转盘抽奖奖励);

    private static bool HasSpinOrNotify()
    {
        if (!LuckyDrawControl.HasLuckyDrawCount)
            EasyFunction.ShowMessage(LangText.GetText("NoDrawTimes1"));
        return LuckyDrawControl.HasLuckyDrawCount;
    }

    /// <param name="times">How many times the player gets the prize of the field.</param>
    private void RollWheel(int times)
    {
        if (wheelFields.Count == 0)
            return;
        var won = PickWheelSlot(wheelFields);
        // The prize belongs to the player from now on, even if the window closes.
        TempDataManager.Instance.AddTempPackages([.. Enumerable.Repeat(new UserItemData(won.RId, won.RNum), times)], keepPending: false);
        // Keeps the prize back under this window's type until ShowPrize asks for it, so the result
        // isn't given away before the light stops.
        TempDataManager.Instance.ReserveFor<LuckyDrawUI>();
        // Has to precede the refreshes below, which read the number of turns made and left.
        LuckyDrawControl.AddDailyCostCount(1);
        RedDotCtr.I.NotifyAll(RedDotType.LuckyDrawFree);
        RefreshProgress();
        RefreshSpinsLeft();
        // The index fits the wheel's cells because RefreshWheel passes the prizes in the order of
        // this list.
        Run(PlaySpinAnimation(wheelFields.IndexOf(won)));
    }

    private IEnumerator PlaySpinAnimation(int drawn)
    {
        SetSpinning(isOn: true);
        yield return Wheel.TurnToPrize(drawn);
        for (var i = 0; i < BlinkCount; i++)
        {
            // Odd steps are lit, so the eight steps of 0.1 seconds begin dark and end with the
            // prize lit.
            Wheel.PrizeCells[drawn].IsLit = i % 2 == 1;
            yield return Wait.RealSeconds(BlinkIntervalSeconds);
        }

        yield return Wait.RealSeconds(RewardDelaySeconds);
        ShowPrize();
        yield return Wait.RealSeconds(ButtonDelaySeconds);
        SetSpinning(isOn: false);
    }

    private void SetSpinning(bool isOn)
    {
        isSpinning = isOn;
        Get("Btn_Close").SetActive(!isOn);
        Get("Buttons").SetActive(!isOn);
    }
}
