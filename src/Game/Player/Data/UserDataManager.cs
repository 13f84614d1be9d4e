using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The player's name and possessions: items, ships, equipment and pilots.</summary>
public sealed class UserDataManager : Singleton<UserDataManager>
{
    /// <summary>The ship with which every player begins.</summary>
    public const int FirstShipId = 50002;

    private const string AvatarKey = "Avatar";
    private const int DefaultAvatarId = 1;

    /// <summary>The player's possessions. After every load, this is a new object.</summary>
    public UserRunTimedata RunTimeData { get; private set; } = new();

    public string UserNickName
    {
        get => RunTimeData.UserNickName;
        set => RunTimeData.UserNickName = value;
    }

    /// <summary>Whether the player has chosen a name. Until then, the name is the number of the account or, offline, of the one that last logged in.</summary>
    public bool HasChosenName => UserNickName != $"{LoginControl.I.Uid}" && UserNickName != GlobalData.LoginUserID;

    public void OnInit(UserSaveData? saved, bool isNewSave)
    {
        RunTimeData = saved is null ? new UserRunTimedata() : new UserRunTimedata(saved);
        // Players who began without an account have an empty name or "0", because there was no account number to name them after.
        if (UserNickName.Trim() is "" or "0")
            UserNickName = $"{LoginControl.I.Uid}";
        if (RunTimeData.UserID == 0)
            FirstInitUserData();
    }

    public UserSaveData OnSave() => RunTimeData.ToSave();

    /// <summary>Whether the player can take this name: it must not be empty, and not be the present one.</summary>
    public bool CheckName(string name) => name.Trim() is { Length: > 0 } trimmed && trimmed != UserNickName;

    public int GetUserAvatar() => Math.Max(DefaultAvatarId, SetDataManager.Instance.GetData(AvatarKey));

    public void SetUserAvatar(int avatarId)
    {
        SetDataManager.Instance.SetData(AvatarKey, avatarId);
        if (FerroxEntry.GetModule<UIModule>().GetUI<SetUI>() is not { } settings)
            return;
        settings.RefreshUserAvatar();
        settings.RefreshAvatar();
    }

    // Gives a new player the first items and the first ship.
    private void FirstInitUserData()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        RunTimeData.UserID = 1;
        RunTimeData.userItem_EncryptList[Currency.Energy] = constants.EnergyMax;
        RunTimeData.userItem_EncryptList[Currency.Gold] = constants.BaseGold;
        RunTimeData.userItem_EncryptList[Currency.Diamonds] = constants.BaseDiamond;
        RunTimeData.UserShipDic[FirstShipId] = new UserShipData(FirstShipId, star: 1, level: 1);
    }
}
