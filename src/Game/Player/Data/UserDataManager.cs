using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>What the player owns, and the name.</summary>
public sealed class UserDataManager : Singleton<UserDataManager>
{
    /// <summary>The ship with which everybody begins.</summary>
    public const int FirstShip = 50002;

    private const string AvatarKey = "Avatar";
    private const int FirstAvatar = 1;

    /// <summary>The maps on which bag, hangar and crew work; another object after every load.</summary>
    public UserRunTimedata RunTimeData { get; private set; } = new();

    public string UserNickName
    {
        get => RunTimeData.UserNickName;
        set => RunTimeData.UserNickName = value;
    }

    /// <summary>Whether the player has chosen a name; until then the account's number stands for it, offline that of the last login.</summary>
    public bool HasName => UserNickName != $"{LoginControl.I.Uid}" && UserNickName != GlobalData.LoginUserID;

    public void OnInit(UserSaveData? saved, bool isNewSave)
    {
        RunTimeData = saved is null ? new UserRunTimedata() : new UserRunTimedata(saved);
        // Whoever began without an account was called by its missing number.
        if (UserNickName.Trim() is "" or "0")
            UserNickName = $"{LoginControl.I.Uid}";
        if (RunTimeData.UserID == 0)
            FirstInitUserData();
    }

    public UserSaveData OnSave() => RunTimeData.ToSave();

    /// <summary>Whether the player can take this name.</summary>
    public bool CheckName(string name) => name.Trim() is { Length: > 0 } trimmed && trimmed != UserNickName;

    public int GetUserAvatar() => Math.Max(FirstAvatar, SetDataManager.Instance.GetData(AvatarKey));

    public void SetUserAvatar(int avatarId)
    {
        SetDataManager.Instance.SetData(AvatarKey, avatarId);
        if (FerroxEntry.GetModule<UIModule>().GetUI<SetUI>() is not { } settings)
            return;
        settings.RefreshUserAvatar();
        settings.RefreshAvatar();
    }

    // Everybody begins with this, once.
    private void FirstInitUserData()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        RunTimeData.UserID = 1;
        RunTimeData.userItem_EncryptList[Currency.Energy] = constants.EnergyMax;
        RunTimeData.userItem_EncryptList[Currency.Gold] = constants.BaseGold;
        RunTimeData.userItem_EncryptList[Currency.Diamonds] = constants.BaseDiamond;
        RunTimeData.UserShipDic[FirstShip] = new UserShipData(FirstShip, star: 1, level: 1);
    }
}
