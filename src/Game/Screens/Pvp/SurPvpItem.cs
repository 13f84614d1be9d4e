namespace Proj_pavik.UI.MainMenu;

/// <summary>An interference, an effect that disturbs a player in survival matches or on the ladder, with its description.</summary>
public sealed class SurPvpItem : BaseItem
{
    public void SetData(InterpereBuffConfig row)
    {
        Get<Image>("Img_Item").SetSpriteAuto(row.BuffIcon);
        Get<Text>("Txt_ItemName").Content = LangText.GetText(row.BuffName);
        Get<Text>("Txt_ItemDes").Content = LangText.GetText(row.BuffDes);
    }
}
