namespace Proj_pavik.UI.MainMenu;

/// <summary>The whole ladder of ranks, the highest first.</summary>
public sealed class MilitaryRankPreviewUI : UIOrderBase
{
    // Above the player's own rank two more are in sight.
    private const int RanksAbove = 2;

    public MilitaryRankPreviewUI()
    {
        Weight = 20;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        BannerADControl.I.Accompany(this);
        var ranks = militaryDictionary.GetParamList().AsEnumerable().Reverse().ToList();
        var list = gameObject.GetComponent<LoopListView>()!;
        var rows = Cells<MilitaryRankItem>("item_Content");
        rows.Show(Enumerable.Range(0, list.GetRenderCount()), static (row, _) => row.InitItem());
        list.UpdateMultipleRect(ranks, 1);
        list.InitLoopList(rows, ranks);
        var first = ranks.Count - MilitaryControl.I.GetCurrentMilitaryId() - RanksAbove;
        if (first > 0)
            list.SetIndex(first);
    }
}
