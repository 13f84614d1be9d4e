namespace Proj_pavik.UI.MainMenu;

/// <summary>A suit of the book: its pieces, and the permanent bonus that the player gets after having had all of them.</summary>
public sealed class suitItem : BaseItem
{
    private static readonly Color ActiveTextColor = Color.FromBytes(106, 219, 51);
    private static readonly Color InactiveTextColor = Color.FromBytes(204, 204, 204);

    /// <param name="isNew">Whether the game has just noticed that the suit is complete.</param>
    public void InitSuitItem(EquipSuit suit, int owned, bool isNew)
    {
        Get<Text>("txt_title").Content = LangText.GetFormat("collectTip", LangText.GetText(suit.suitname), owned, suit.suitIDArr.Length);
        if (isNew)
            AutoSound.PlaySound(AudioDefine.ui_activation_2029);
        Get("effect").SetActive(isNew);
        var isActive = EquipmentControl.I.IsGetEquipSuit(suit.id);
        Get<Text>("txt_buff").Content = suit.suitProp.ToString(plus: true);
        Get<Text>("txt_active").Content = LangText.GetText(isActive ? "active" : "unActive");
        Get<Text>("txt_buff").Color = Get<Text>("txt_active").Color = isActive ? ActiveTextColor : InactiveTextColor;
        ShowPieces(suit.suitIDArr);
    }

    private void ShowPieces(int[] pieces)
    {
        var places = Get("slotTrans").GetComponentsInChildren<BookSlotInfo>(includeInactive: true);
        for (var i = 0; i < places.Count; i++)
        {
            // GetParam logs an unknown piece; its place stays empty.
            var row = i < pieces.Length ? EquipmentDictionary.GetParam(pieces[i]) : null;
            places[i].SceneObject.SetActive(row is not null);
            if (row is not null)
                places[i].ShowEquipInfo(row, 0);
        }
    }
}
