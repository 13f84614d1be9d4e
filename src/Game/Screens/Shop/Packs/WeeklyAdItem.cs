namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the week, which several videos earn.</summary>
public sealed class WeeklyAdItem : BaseItem
{
    private DailyPack pack = null!;
    private Action? changed;

    /// <param name="onChanged">Is called once a video has counted.</param>
    public void SetData(int packId, Action onChanged)
    {
        (pack, changed) = (DailyPackDictionary.GetParam(packId)!, onChanged);
        Get<BtnVideo>("Unlock").newAddVideoPlayCallBack(CountVideo, firstReport: $"{packId}", secondReport: "1");
        Refresh();
    }

    public override void Refresh()
    {
        gameObject.SetActive(DailyPackControl.IsUnlocked(pack));
        var isOver = DailyPackControl.I.GetCurPackRemainCount(pack.id) == 0;
        var leftToday = DailyDataControl.I.GetData(StrConst.ADWeekPackLeftTimes + pack.NumKey);
        var watched = isOver ? pack.price : DailyDataControl.I.GetData(StrConst.ADWeekPackHeapCount + pack.id);
        var rewards = TempDataManager.SplitRewards(pack.rewards);
        Cells<BoxRewardItem>("Img_Item").Show(rewards, isOver);
        Get<Text>("Txt_Item").Content = LangText.GetText(STRItemDictionary.GetParam(rewards[0].ID)!.Name);
        Get<KitBar>("Img_Pro").Show((float)watched / pack.price);
        Get<Text>("Txt_Pro").Content = $"{watched}/{pack.price}";
        Get<Text>("Txt_DailyLeft").Content = isOver ? LangText.GetText("Packs_NextWeek") : LangText.GetFormat("dailyAd", pack.dailyLeftCount - leftToday, pack.dailyLeftCount);
        Get<BtnVideo>("Unlock").SetShown(!isOver && leftToday > 0);
        Get("Btn_Unable").SetActive(!isOver && leftToday < 1);
        Get("Mask").SetActive(isOver);
    }

    private void CountVideo(bool isWatched)
    {
        if (!isWatched)
            return;
        DailyPackControl.I.TakeForVideo(pack);
        if (!m_isDispose)
            changed?.Invoke();
    }
}
