/*
 * Draws a weekly pack from three counts: the packs left this week, the videos left today and the
 * videos already watched towards the next pack. It handles no clicks itself, but passes the name
 * of its button to the base class.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the week, which the player gets for watching several videos.</summary>
public sealed class WeeklyAdItem() : PackItem("Unlock")
{
    public override void Refresh()
    {
        gameObject.SetActive(DailyPackControl.IsUnlocked(Pack));
        var left = DailyPackControl.I.GetCurPackRemainCount(Pack.id);
        var isOver = left == 0;
        var leftToday = DailyDataControl.I.GetData(StrConst.ADWeekPackLeftTimes + Pack.NumKey);
        // When no pack is left, the full price stands in for the stored count, so the bar stays
        // full.
        var watched = isOver ? Pack.price : DailyDataControl.I.GetData(StrConst.ADWeekPackHeapCount + Pack.id);
        var rewards = TempDataManager.SplitRewards(Pack.rewards);
        Cells<BoxRewardItem>("Img_Item").Show(rewards, isOver);
        Get<Text>("Txt_Item").Content = LangText.GetText(STRItemDictionary.GetParam(rewards[0].ID)!.Name);
        Get<KitBar>("Img_Pro").Show((float)watched / Pack.price);
        Get<Text>("Txt_Pro").Content = ProgressFormatter.Format(watched, Pack.price);
        // With 2 packs left at a price of 5 and 3 videos watched, 2 × 5 − 3 = 7 are still needed;
        // leftToday may lower that.
        var video = Get<BtnVideo>("Unlock");
        // The player can't watch more videos than the packs that are left this week need.
        video.GiftsPerClick = Math.Min(leftToday, left * Pack.price - watched);
        var note = Get<Text>("Txt_DailyLeft");
        if (isOver)
            note.Content = LangText.GetText("Packs_NextWeek");
        else
            note.Content = video.IsFree ? "" : LangText.GetFormat("dailyAd", Pack.dailyLeftCount - leftToday, Pack.dailyLeftCount);
        video.UpdateVisibility(!isOver && leftToday > 0);
        Get("Btn_Unable").SetActive(!isOver && leftToday < 1);
        Get("Mask").SetActive(isOver);
    }
}
