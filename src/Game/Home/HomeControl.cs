namespace Proj_pavik;

/// <summary>The home screen: where the player comes to from everywhere.</summary>
public sealed class HomeControl : RichControlBase<HomeControl>
{
    private const int Music = 1002;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, EnterHome);
        base.DefaultListener();
        SwitchListener(true);
    }

    /// <summary>Whether the screen is open to the player; if not, a message can say what is missing.</summary>
    public static bool CheckJumpUI(UIEnum screen, bool showMessage)
        => JumpUICheckDictionary.GetParamList().Exists(row => row.EnumCount == screen && PlayDataManager.Instance.CheckPassWithUnlock(row.LevelLimit, showMessage));

    // Everything that the home scene shows is there as soon as it is loaded.
    private static void EnterHome(object?[]? args)
    {
        UIAudioManager.Instance.Play(AudioCompositeType.Single, Music);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.Home);
        TempDataManager.Instance.ObtainSaveData();
        LoadingControl.Instance.CloseLoading();
        new VersionManager().CheckVerionReward();
        PlayerShipControl.I.CheckShipInBattle();
        CloudSaveManager.Instance.GameVersion = RiRodiDoruRadudu.Instance.GameVersion;
    }
}
