/*
 * Lets TasksControl draw the prize first and only then turns the wheel to it, so the animation
 * never decides the result. While isSpinning is set, the buttons are hidden and a second spin is
 * refused. The prize window appears after the animation, or from CloseSelf if the player leaves
 * earlier.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The wheel of prizes. The player can turn it once the tasks of the day have brought enough points, and once more for a video.</summary>
public sealed class ActivityWheelUI : UIOrderBase
{
    private const float RewardDelaySeconds = 0.3f;
    private const float ButtonDelaySeconds = 0.2f;

    private bool isSpinning;

    public ActivityWheelUI() => Weight = 70;

    public LampWheel Wheel { get; } = new(laps: 6, accelSteps: 8, decelSteps: 10);

    public override void Refresh()
    {
        Get("Buttons").SetActive(!isSpinning);
        Get<Text>("Txt_Tip").Content = LangText.GetFormat("huoyuedutishi", TasksControl.ActivityPoints);
        Get<Text>("Txt_LeftTime").Content = LangText.GetFormat("zhuanpantishi", TasksControl.SpinsLeft);
        Get<BtnVideo>("Btn_AD").UpdateVisibility(TasksControl.CanEarnVideoSpin);
        var button = Get<KitButton>("Btn_Draw");
        // The lock text gives the reason: with no spins left it points to tomorrow, otherwise it
        // shows the points. With 40 points of a required 100 it reads "40/100".
        if (TasksControl.CanSpin)
            button.UnlockAndSetLook(ButtonLook.Go);
        else
            button.Lock(TasksControl.SpinsLeft == 0 ? LangText.GetText("Wheel_Tomorrow") : $"{TasksControl.ActivityPoints}/{TasksControl.RequiredWheelPoints}");
    }

    public override void OnWakeup() => Refresh();

    /// <summary>Closes the window. If the wheel is still turning, the player sees the prize at once.</summary>
    public override void CloseSelf()
    {
        // This has to run before the base call, while the window still exists. It is called
        // whether or not the wheel is turning.
        ShowPrize();
        base.CloseSelf();
    }

    protected override void Awake()
    {
        base.Awake();
        Wheel.InstantiateNoNewItem(Get("Lantern"));
        Wheel.ShowPrizes([.. ActivityWheelDictionary.GetParamList().Select(static prize => new UserItemData(prize.RId, prize.RNum))]);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("Btn_Draw").AddClick(Spin);
        Get<BtnVideo>("Btn_AD").newAddVideoPlayCallBack(OnSpinVideoResult);
        Refresh();
    }

    private static void ShowPrize() => TempDataManager.Instance.ShowReserved<ActivityWheelUI>(ItemWay.产出_转盘奖励);

    private void Spin()
    {
        if (isSpinning)
            return;
        // A null result means that nothing was drawn, so only the buttons and texts are brought up
        // to date. Any other result, 0 included, starts the animation.
        if (TasksControl.I.Spin() is { } drawn)
            Run(AnimateSpin(drawn));
        else
            Refresh();
    }

    private IEnumerator AnimateSpin(int drawn)
    {
        // Set before Refresh, which reads it to hide the buttons. It is cleared again only after
        // the prize is shown and the button delay has passed, and the second Refresh brings the
        // buttons back.
        isSpinning = true;
        Refresh();
        yield return Wheel.TurnToPrize(drawn);
        yield return Wait.RealSeconds(RewardDelaySeconds);
        ShowPrize();
        yield return Wait.RealSeconds(ButtonDelaySeconds);
        isSpinning = false;
        Refresh();
    }

    private void OnSpinVideoResult(bool isWatched)
    {
        if (!isWatched)
            return;
        TasksControl.I.AddVideoSpin();
        EasyFunction.ShowMessage(LangText.GetText("ActivityWheel3"));
        // The video can end after the window has closed. The extra spin and the message are given
        // in that case too, and only the redraw is left out.
        if (!m_isDispose)
            Refresh();
    }
}
