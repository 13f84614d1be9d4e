/*
 * Fills a scrolling list with the ranks in reverse order of their table and moves it near the
 * player's own. The rows have to be made and prepared with InitItem before the list takes them
 * over.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists all military ranks, the highest first.</summary>
public sealed class MilitaryRankPreviewUI : UIOrderBase
{
    // At first, the list shows two ranks above the player's own.
    private const int RankCountAboveOwn = 2;

    public MilitaryRankPreviewUI()
    {
        Weight = 20;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
        var ranks = militaryDictionary.GetParamList().AsEnumerable().Reverse().ToList();
        var list = gameObject.GetComponent<LoopListView>()!;
        var rows = Cells<MilitaryRankItem>("item_Content");
        rows.Show(Enumerable.Range(0, list.GetRenderCount()), static (row, _) => row.InitItem());
        list.UpdateMultipleRect(ranks, 1);
        list.InitLoopList(rows, ranks);
        // With ids from 1 to 30 and the player at 10, the own rank has index 20 and the list
        // starts at 18.
        var first = ranks.Count - MilitaryControl.I.GetCurrentMilitaryId() - RankCountAboveOwn;
        if (first > 0)
            list.SetIndex(first);
    }
}
