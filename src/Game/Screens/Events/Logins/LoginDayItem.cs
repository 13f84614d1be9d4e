namespace Proj_pavik.UI.MainMenu;

/// <summary>A day in a week of login gifts, with its gift.</summary>
public abstract class LoginDayItem : BaseItem
{
    private static readonly Color AvailableDayColor = Color.FromBytes(244, 248, 255);
    private static readonly Color UnavailableDayColor = Color.FromBytes(185, 200, 246);

    /// <param name="day">The number of the day, from 1.</param>
    protected void Show(int day, UserItemData gift)
    {
        Get<Text>("Day").Content = LangText.GetFormat("activityDay", day);
        Cells<BoxRewardItem>("Rewards").Show([gift], static (cell, item) => cell.SetData(item, showName: true));
    }

    /// <param name="isLit">Whether the player can take the gift now.</param>
    protected void ShowState(bool isLit, bool isTaken)
    {
        Get<KitIndicator>("Ground").IsLit = isLit;
        Get<Text>("Day").Color = isLit ? AvailableDayColor : UnavailableDayColor;
        foreach (var cell in Cells<BoxRewardItem>("Rewards"))
            cell.SetItemObtain(isTaken);
    }
}
