namespace Proj_pavik.UI.MainMenu;

/// <summary>What each stretch of the endless lane brings at the end of a week.</summary>
public sealed class EndlessRuleUI : BaseUI
{
    private readonly List<RankRwdItem> rows = [];

    public override void Refresh() => gameObject.SetActive(true);

    public override void Dispose()
    {
        rows.Dispose();
        base.Dispose();
    }

    protected override void Awake()
    {
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        foreach (var band in EndlessRankDictionary.GetParamList())
        {
            rows.Add(new RankRwdItem());
            rows[^1].Instantiate(Get("RankRwdItem"), Get("RewardContent").Transform);
            rows[^1].InitItem(band);
        }

        Get<LayoutItem>("RewardContent").StartLayOut();
    }
}
