/*
 * Draws one portrait in the lists of SetUI and handles its click. SetData must run before
 * MyRefresh or a click, because both read the row it stores. A click on a locked portrait only
 * names the ship that it needs, and a click on the chosen one does nothing.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A picture that the player can choose as a portrait. For the picture of a ship, the player must have that ship.</summary>
public sealed class AvatarItem : BaseItem
{
    private const int ShipAvatarType = 1;

    private PlayerAvatar avatar = null!;

    private bool IsChosen => UserDataManager.Instance.GetUserAvatar() == avatar.id;

    /// <summary>
    /// Only ship portraits can be locked: 0 stars for the ship in holdId locks one, 1 or more opens
    /// it.
    /// </summary>
    private bool IsUnlocked => avatar.avatarType != ShipAvatarType || PlayerShipControl.I.GetShipStar(avatar.holdId) > 0;

    public void SetData(int id)
    {
        avatar = PlayerAvatarDictionary.GetParam(id)!;
        Get<KitFace>("Face").Show(avatar.avatarSprite, drawing: "");
        MyRefresh();
    }

    public void MyRefresh()
    {
        Get<KitFace>("Face").IsChosen = IsChosen;
        Get("Img_UseBg").SetActive(IsChosen);
        Get<ShowOrHide>("Controler").SetState(IsUnlocked);
    }

    protected override void Awake() => Get<Button>("Btn_Select").AddClick(Choose);

    private void Choose()
    {
        if (!IsUnlocked)
            EasyFunction.ShowMessage(LangText.GetFormat("UnlockAvatar", LangText.GetText(ShipShowDataDictionary.GetParam(avatar.holdId)?.name)));
        else if (!IsChosen)
            UseAvatar();
    }

    private void UseAvatar()
    {
        UserDataManager.Instance.SetUserAvatar(avatar.id);
        SetUI.SendProfileToLeaderboards();
    }
}
