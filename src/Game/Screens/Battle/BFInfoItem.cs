namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a buff that the player has taken in this battle.</summary>
public sealed class BFInfoItem : BaseItem
{
    /// <param name="buffId">The id of a row of <see cref="BattleBuff"/>.</param>
    public void SetData(int buffId)
    {
        if (BattleBuffDictionary.GetParam(buffId) is not { } row)
            return;
        Get<Image>("Img_BF").SetSpriteAuto(row.Icon);
        Get<Text>("Txt_BF").Content = LangText.GetText(HighActionDictionary.GetParam(row.BuffID)?.name);
    }
}
