namespace CommonGameModule.User;

/// <summary>Sends the text of a manager to the server.</summary>
public static class IPlayerSncDataManagerExtent
{
    public static void OnSaveData(this IPlayerSncDataManager manager, string value)
    {
        if (!UserControl.I.CanImmediatelyUpLoadSncData)
            PlayerSncControl.I.SetPending(manager.DataKey, value);
        UserControl.I.UpLoadSncData(manager.DataKey, value);
    }
}
