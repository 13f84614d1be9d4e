using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells of all bosses: those that were met, and where the others wait.</summary>
public sealed class BossBookUI : UIOrderBase
{
    private readonly List<bossBookItem> bookCells = [];

    public BossBookUI()
    {
        Weight = 60;
        InitUIShowState(UIShowState.HideAll, UIShowState.HideAll);
    }

    public override void Refresh()
    {
        foreach (var (cell, boss) in bookCells.Zip(BossInfoDictionary.GetParamList()))
            cell.InitItem(boss);
    }

    public override void Dispose()
    {
        bookCells.Dispose();
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_return").AddClick(CloseSelf);
        Run(Fill());
    }

    private IEnumerator Fill()
    {
        foreach (var boss in BossInfoDictionary.GetParamList())
        {
            var cell = new bossBookItem();
            cell.Instantiate(Get("bossBookItem"), Get("BookContent").Transform);
            cell.InitItem(boss);
            bookCells.Add(cell);
            yield return Wait.EndOfFrame;
        }
    }
}
