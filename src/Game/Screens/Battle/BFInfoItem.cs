namespace Proj_pavik.UI.MainMenu;

/// <summary>A buff that was taken.</summary>
public sealed class BFInfoItem : BaseItem
{
    /// <param name="buffId">Its row among the offered ones.</param>
    public void SetData(int buffId)
    {
        if (BattleBuffDictionary.GetParam(buffId) is not { } row)
            return;
        Get<Image>("Img_BF").SetSpriteAuto(row.Icon);
        Get<Text>("Txt_BF").Content = LangText.GetText(HighActionDictionary.GetParam(row.BuffID)?.name);
    }
}
