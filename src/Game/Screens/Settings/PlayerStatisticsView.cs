namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows how far the player has come: the military rank, and numbers such as power, stars and beaten bosses.</summary>
internal sealed class PlayerStatisticsView(UIObject window)
{
    private static MilitaryControl MilitaryControl => MilitaryControl.I;

    public void Show()
    {
        ShowRank();
        window.Get<Text>("RecordPower").Content = PowerFormatter.Format(PlayerPropertiesManager.Instance.TotalPower);
        window.Get<Text>("RecordStars").Content = $"{StarCollectControl.I.TotalStar}";
        window.Get<Text>("RecordBosses").Content = $"{PlayDataManager.Instance.GetAllBeatCount()}/{BossInfoDictionary.GetParamList().Count}";
        window.Get<Text>("RecordLane").Content = $"{PlayDataManager.Instance.GetTotalPassLevelCount()}";
    }

    private void ShowRank()
    {
        if (HomeControl.CheckJumpUI(UIEnum.MilitaryRankUI, showMessage: false))
            window.Get<KitButton>("MyRank").UnlockAndSetLook(ButtonLook.Plain);
        else
            window.Get<KitButton>("MyRank").Lock(LangText.FormatNameAndValue(LangText.GetText("Set_MyRank"), HomeScreens.GetLockReason(UIEnum.MilitaryRankUI)));
        var rank = MilitaryControl.GetCurrentMilitary();
        window.Get("Rank").SetActive(rank is not null);
        if (rank is null)
            return;
        window.Get<MilitaryBadge>("RankBadge").Show(rank);
        window.Get<LocalisedText>("RankTitle").Key = rank.Des;
        window.Get<KitMarkRow>("RankStars").Show(rank.starNum, rank.starLimit);
        ShowRankProgress(rank);
    }

    private void ShowRankProgress(military rank)
    {
        var isTop = !MilitaryControl.HasNextLevel();
        // If the player has more experience than the next rank needs, the rest is only shown on the page of the military rank.
        var merit = Math.Min(MilitaryControl.GetCurExp(), rank.Exp);
        window.Get<KitBar>("RankBar").Show(isTop ? 1 : (float)merit / Math.Max(1, rank.Exp));
        var nextStep = rank.UpStarItem.Length > 0 ? "Set_NextRank" : "Set_NextStar";
        window.Get<Text>("RankNext").Content = LangText.GetText(isTop ? "Military_top" : nextStep);
        window.Get<Text>("RankMerit").Content = isTop ? "" : OwnedCountFormatter.Format(merit, rank.Exp);
    }
}
