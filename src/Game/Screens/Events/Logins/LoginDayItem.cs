namespace Proj_pavik.UI.MainMenu;

/// <summary>A day of a week of gifts, and what it brings.</summary>
public abstract class LoginDayItem : BaseItem
{
    private static readonly Color Near = Color.FromBytes(244, 248, 255);
    private static readonly Color Away = Color.FromBytes(185, 200, 246);

    /// <param name="day">From 1 on.</param>
    protected void Show(int day, UserItemData gift)
    {
        Get<Text>("Day").Content = LangText.GetFormat("activityDay", day);
        Cells<BoxRewardItem>("Rewards").Show([gift], static (cell, item) => cell.SetData(item, showName: true));
    }

    /// <param name="isLit">It can be taken now.</param>
    protected void ShowState(bool isLit, bool isTaken)
    {
        Get<KitLight>("Ground").IsLit = isLit;
        Get<Text>("Day").Color = isLit ? Near : Away;
        foreach (var cell in Cells<BoxRewardItem>("Rewards"))
            cell.SetItemObtain(isTaken);
    }
}
