namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that says that the player has too little of an item. Its argument is the id of the item.</summary>
public sealed class ShortagesUI : BaseUI
{
    public override void Refresh()
    {
        if (STRItemDictionary.GetParam(GetArg<int>(0)) is not { } row)
            return;
        Get<KitCell>("Cell").Show(row.Rate, row.Sprite, "");
        Get<Text>("Held").Content = LangText.GetFormat("Shortages_Held", Utils_String.GetNumber(UserItemControl.I.GetItemNum(row.id)));
        Get<Text>("TipsName").Content = LangText.GetText(row.Name);
        Get<Text>("TipsNameDes").Content = LangText.GetText(row.Des);
    }

    protected override void Awake()
    {
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btnBGClose").AddClick(CloseSelf);
    }
}
