namespace Proj_pavik.UI.MainMenu;

/// <summary>The ladder's ranking: who leads it, what each place earns, and where the player stands.</summary>
public sealed class NewInfinityRankUI : UIOrderBase
{

    private static readonly string[] Leaders = ["RankF", "RankS", "RankT"];

    private long shownSeconds = -1;

    public NewInfinityRankUI() => Weight = 50;

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("btn_Reward").AddClick(static () => Module.Show<NIImpactRankUI>());
        var best = Ladder.GetRankDataList(0);
        for (var i = 0; i < Leaders.Length; i++)
        {
            var leader = new RankTitleItem();
            leader.InstantiateNoNewItem(Get(Leaders[i]));
            leader.SetData(best.ElementAtOrDefault(i));
        }

        RefreshMyRank();
        // Everybody beyond the last place that counts has no cell.
        Cells<NewInfinityRankItem>("rankItem").Show(
            NewInfinityRankDictionary.GetParamList().SkipLast(1).Index(), (tier, band) => tier.SetData(band.Item, best.ElementAtOrDefault(band.Index)));
        EveryFrame(UpdateCountdown);
    }

    private void RefreshMyRank()
    {
        var bands = NewInfinityRankDictionary.GetParamList();
        var lastCounted = bands[^1].rankRange[0] - 1;
        var place = Ladder.GetOwnPlace();
        var isCounted = place >= 1 && place <= lastCounted;
        Get<Text>("text_myRankNum").Content = isCounted ? $"{place}" : $"{lastCounted}+";
        Get<Text>("text_myStageNum").Content = LangText.GetFormat("NIRankStageCount", Math.Max(0, Ladder.GetNIMaxLevel()));
        Get<Image>("img_myAvatarDef").SetSpriteAuto(PlayerAvatarDictionary.GetParam(UserDataManager.Instance.GetUserAvatar())?.avatarSprite);
        Get<Text>("myName").Content = BotRankHelper.GetMyConfig().NPCName;
        Cells<BoxRewardItem>("myRewards").Show(TempDataManager.SplitRewards((isCounted ? NewInfinityRank.OfPlace(place) : bands[^1])!.Rewards));
    }

    private void UpdateCountdown()
    {
        var seconds = CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_NIRankReward);
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        Get<Text>("text_timeRefresh").Content = LangText.GetFormat("NIRewardRefresh", DateTools.FormatToDay(seconds));
    }
}
