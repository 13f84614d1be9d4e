namespace Proj_pavik.UI.MainMenu;

/// <summary>An interference and its description. With interferences, players of survival matches disturb each other, and some levels of the ladder have one as a rule.</summary>
public sealed class SurPvpItem : BaseItem
{
    public void SetData(InterpereBuffConfig row)
    {
        Get<Image>("Img_Item").SetSpriteAuto(row.BuffIcon);
        Get<Text>("Txt_ItemName").Content = LangText.GetText(row.BuffName);
        Get<Text>("Txt_ItemDes").Content = LangText.GetText(row.BuffDes);
    }
}
