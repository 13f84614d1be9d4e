namespace Proj_pavik;

/// <summary>The build's developer switches, set in the boot scene.</summary>
public sealed class RiRodiDoruRadudu : SingletonComponent<RiRodiDoruRadudu>
{
    private const string AccountKey = "UserName";
    private const string InputObject = "Main/EventSystem";

    public LoginEnum qd_Local = LoginEnum.内网;
    public LoginEnum qd_Out = LoginEnum.谷歌;
    public RankEnum rankEnum = RankEnum.谷歌;
    public string UserAccountName = "Test123";
    public bool OpenAccount;

    /// <summary>Keeps the developer's account name; off whenever the game starts.</summary>
    public bool UseAccountName;

    /// <summary>Tutorial guides run only when this is on.</summary>
    public bool OpenGuide;

    /// <summary>Captures the rows that the first battle uses.</summary>
    public bool OpenFirstBattleCollect;

    /// <summary>The number of the configuration folder.</summary>
    public int UseConfigID = 1;

    public string ActivityTest = "";
    public bool usingSever = true;
    public bool HaveNet = true;
    public int GameVersion = 2000;

    public static bool GameWillQuit => Runtime.Current.IsQuitting;

    /// <summary>Where the player's ship takes its touches from. It goes with the game that is left; the next one gets its own.</summary>
    public InputSource InputOverride
        => field.IsAlive() ? field : field = (Runtime.Current.Scenes.Find(InputObject) ?? SceneObject).AddComponent<InputSource>();

    /// <summary><see cref="ResetUserName"/> for buttons.</summary>
    public void ResetUserName1() => ResetUserName(null);

    /// <summary>Logs in as somebody new from now on.</summary>
    /// <param name="ignored">Given by text fields.</param>
    public void ResetUserName(string? ignored)
    {
        UserAccountName = Utils_Random.GetRandom(1_000_000, 9_999_999).ToString();
        if (UseAccountName)
            Preferences.Set(AccountKey, UserAccountName);
        (GetComponent<LoginTest>() ?? AddComponent<LoginTest>()).DeviceId = UserAccountName;
    }

    /// <summary>The account of a player who has not registered: the one of before, or this device's own.</summary>
    public string GetUserInfo()
    {
        var account = Preferences.GetText(AccountKey);
        if (account.Length == 0)
        {
            Utils_Log.Log("使用设备码登录");
            account = AppInfoManager.Instance.GetDeviceId() is { Length: > 0 } id ? id : Runtime.Current.Device.Id;
            Preferences.Set(AccountKey, account);
        }

        CLog.Log("游客获取设备，登录的账号:", new PrivateText(account));
        return account;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ServerChoice.Current.Apply(this);
        OpenGuide &= !PavikMainControl.BeginsWithoutGuides;
    }

    protected override void OnStarted()
    {
        UseAccountName = false;
        if (OpenFirstBattleCollect)
            EnemyConfigDictionary.OpenCollect = EnemyTeamDictionary.OpenCollect = StageDictionary.OpenCollect = WeaponDictionary.OpenCollect = true;
    }
}
