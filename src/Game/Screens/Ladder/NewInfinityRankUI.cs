namespace Proj_pavik.UI.MainMenu;

/// <summary>The ladder's ranking: who leads it, what each place earns, and where the player stands.</summary>
public sealed class NewInfinityRankUI : UIOrderBase
{
    private const int Day = 86_400;

    private static readonly string[] Leaders = ["RankF", "RankS", "RankT"];

    private readonly List<NewInfinityRankItem> tiers = [];
    private RewardRow myRewards = null!;
    private long shownSeconds = -1;

    public NewInfinityRankUI()
    {
        Weight = 50;
        InitUIShowState(UIShowState.HideAll, UIShowState.HideAll);
    }

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    public override void Dispose()
    {
        tiers.Dispose();
        myRewards?.Dispose();
        base.Dispose();
    }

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
        RefreshRankItem(best);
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
        myRewards = new RewardRow(Get("BoxRewardItem"), Get("myRewards").Transform);
        myRewards.Show(TempDataManager.SplitRewards((isCounted ? NewInfinityRank.OfPlace(place) : bands[^1])!.Rewards));
    }

    // Everybody beyond the last place that counts has no cell.
    private void RefreshRankItem(List<RankStruct> best)
    {
        foreach (var (i, band) in NewInfinityRankDictionary.GetParamList().SkipLast(1).Index())
        {
            var tier = new NewInfinityRankItem();
            tier.Instantiate(Get("NewInfinityRankItem"), Get("rankItem").Transform);
            tier.SetData(band, best.ElementAtOrDefault(i));
            tiers.Add(tier);
        }
    }

    private void UpdateCountdown()
    {
        var seconds = CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_NIRankReward);
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        var days = seconds >= Day ? $"{seconds / Day}:" : "";
        Get<Text>("text_timeRefresh").Content = LangText.GetFormat("NIRewardRefresh", $"{days}{seconds % Day / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}");
    }
}
