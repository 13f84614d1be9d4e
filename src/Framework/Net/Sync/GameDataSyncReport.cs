/*
 * Turns the stages of one login's data synchronisation into typed records and hands them to
 * ReportManager. The user id is given once, to the constructor, and goes into each record as
 * login_uid, so an instance belongs to one user's login. It holds no other state and does not
 * check the order of calls.
 */
using VexaSDK.NewReport.JsonProperties;

namespace Ferrox.Net;

/// <summary>Reports to the statistics how the data of one login is synchronised.</summary>
internal sealed class GameDataSyncReport(string reportUserId)
{
    /// <summary>
    /// Flags are sent as 1 or 0, and login_isfocusupdate carries the flag for a new device.
    /// </summary>
    public void ReportLoginStartSynData(bool isNewDevice, bool isNewPlayer) => Send(new login_startsyndata
    {
        login_uid = reportUserId,
        login_isnewplayer = isNewPlayer ? 1 : 0,
        login_isfocusupdate = isNewDevice ? 1 : 0,
    });

    public void ReportLoginSynDataChangeUser(string lastUserId) => Send(new login_SynDatachangeuser { login_uid = reportUserId, login_lastuid = lastUserId });

    public void ReportLoginFocusUpdate() => Send(new login_focusupdate { login_uid = reportUserId });

    public void ReportLoginFocusUpload() => Send(new login_focusupload { login_uid = reportUserId });

    public void ReportLoginSynDataNeedUpdateData(IEnumerable<string> keys)
        => Send(new login_synData_needUpdateData { login_uid = reportUserId, login_keys = JoinKeys(keys) });

    public void ReportLoginSynDataNeedUploadData(IEnumerable<string> keys)
        => Send(new login_syndata_needuploaddata { login_uid = reportUserId, login_keys = JoinKeys(keys) });

    public void ReportLoginSynDataActionSucess() => Send(new login_syndata_actionsuccess { login_uid = reportUserId });

    /// <summary>
    /// A star follows each key, even the last: "a" and "b" become "a*b*".
    /// </summary>
    private static string JoinKeys(IEnumerable<string> keys) => string.Concat(keys.Select(static key => key + "*"));

    private static void Send(NewReportJsonPropertiesBase record) => ReportManager.Instance.OnNewEvent(record);
}
