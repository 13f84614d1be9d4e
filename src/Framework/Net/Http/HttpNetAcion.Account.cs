/*
 * Turns the account service's JSON answers into calls to the game's managers and into events.
 * LoginTransmitter registers the reader that GetAnswerHandler picks for a request, and
 * HttpRequestSender calls such a reader with the whole text, even if it reports an error. Readers
 * parse the text and check its code with TryReadAnswer, and reject missing content with a
 * JsonException before they change state. HttpRequestSender catches that exception and reports the
 * answer as damaged.
 */
using System.Text.Json;
using CommonGameModule.TimeUtility;

namespace Ferrox.Net;

/// <content>Reads the answers of the account service.</content>
public static partial class HttpNetAcion
{
    /// <summary>Returns the method that reads the answer to this request. Answers to requests that are not listed here are ignored.</summary>
    internal static Action<string> GetAnswerHandler(HttpProtocolType protocol) => protocol switch
    {
        HttpProtocolType.ServerTime => ServerTimeNetAction,
        HttpProtocolType.Login => LoginNetAction,
        HttpProtocolType.UpLoadPlayerData => UpLoadPlayerDataNetAction,
        HttpProtocolType.GetPlayerData => GetPlayerDataNetAction,
        HttpProtocolType.GetOtherPlayerData => GetOtherPlayerDataNetAction,
        HttpProtocolType.Version => ReceiveGameDataVersion,
        HttpProtocolType.CutoverLogin => ReceiveCutoverLoginData,
        HttpProtocolType.LoginOut => LoginOutNetAction,
        HttpProtocolType.LoginForcedBind => ReceiveForcedBind,
        HttpProtocolType.DataUploaded => DataUploadedNetAction,
        HttpProtocolType.GetUserAttachment => ReceiveUserAttachment,
        _ => static _ => { },
    };

    private static void ServerTimeNetAction(string text)
    {
        if (!TryReadAnswer<ResponseServerTime>(text, nameof(ServerTimeNetAction), out var answer))
            return;
        var time = RequireJsonMember(answer.data).nowTime;
        // The check comes before the event and the managers, so a time that is rejected reaches
        // neither of them.
        if (!ServerTimeUtil.IsValidTimestamp(time))
            throw new JsonException("The server's time is outside the calendar.");
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, time);
        foreach (var manager in DataManagerPool.Instance.Managers)
            manager.NotifyServerTime(time);
    }

    private static void LoginNetAction(string text)
    {
        if (!TryReadAnswer<ResponseLoginInfo>(text, nameof(LoginNetAction), out var answer))
            return;
        // Without a uid the account's data has no folder, and without a token the service refuses the account's requests.
        if (answer.data is not { uid: > 0, token.Length: > 0 } login)
            throw new JsonException("The answer to the login has no uid or no token.");
        // The token is stored before the event goes out, so a listener that sends its next request
        // at once already finds the new token in place.
        HttpManager.Instance.SetLoginToken(login.token);
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveLogin, login);
    }

    private static void UpLoadPlayerDataNetAction(string text)
    {
        // An error code is only logged, as a warning, and OnUploadReply is not called. If data or
        // its version is missing, the exception also keeps the reply from being recorded.
        if (TryReadAnswer<ResponseDataVersion>(text, nameof(UpLoadPlayerDataNetAction), out var answer, isSerious: false))
            GameDataVersionMgr.Instance.OnUploadReply(RequireJsonMember(answer.data?.version));
    }

    private static void GetPlayerDataNetAction(string text)
    {
        if (!TryReadAnswer<ResponsePlayerData>(text, nameof(GetPlayerDataNetAction), out var answer))
            return;
        // The items are collected first, so OnCloudData gets the whole answer in one call, or an
        // empty list if the account has no data.
        var items = new List<CloudDataItem>();
        foreach (var (key, data) in RequireJsonMember(answer.data?.data))
        {
            // A key without a version is logged but still passed on, with the default version that
            // TryGetValue leaves behind.
            if (!answer.data!.version.TryGetValue(key, out var version))
                CLog.Log($"GameData:[{key}]数据的服务器版本未找到");
            items.Add(new CloudDataItem { dataKey = key, JsonData = data ?? "", versionNumber = version });
        }

        GameDataVersionMgr.Instance.OnCloudData(items);
    }

    private static void GetOtherPlayerDataNetAction(string text)
    {
        // Arguments are evaluated from left to right, so missing data throws at the uid, before
        // the second argument reads it.
        if (TryReadAnswer<ResponseOtherPlayerData>(text, nameof(GetOtherPlayerDataNetAction), out var answer))
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveGetOtherGameData, RequireJsonMember(answer.data).uid, answer.data!.data);
    }

    private static void ReceiveGameDataVersion(string text)
    {
        if (TryReadAnswer<ResponseDataVersion>(text, nameof(ReceiveGameDataVersion), out var answer))
            GameDataVersionMgr.Instance.OnCloudVersions(RequireJsonMember(answer.data?.version));
    }

    private static void ReceiveCutoverLoginData(string text)
    {
        if (!TryReadAnswer<ResponseBindInfo>(text, nameof(ReceiveCutoverLoginData), out var answer, isSerious: false))
            return;
        if (answer.data is not { uid: > 0, token.Length: > 0 } account)
            throw new JsonException("The answer to the switch of accounts has no uid or no token.");
        // The order matters: the token and the bound uid are in place before listeners learn of
        // the switch. They get the raw text, not the parsed answer, and have to read it
        // themselves.
        HttpManager.Instance.SetLoginToken(account.token);
        GameDataVersionMgr.Instance.OnAccountBound(account.uid);
        MsgDispatcher.SendMessage(GlobalEventType.ServerBindOver, text);
    }

    private static void LoginOutNetAction(string text)
    {
        var isGood = TryReadAnswer<ResponseLoginOut>(text, "LoginOutNetActionc", out var answer);
        // The event is sent for an error code too, with -1 as the state, so that whoever waits for
        // the result hears of it. For example, code 0 with state 2 sends 2, while code 5 sends -1.
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveLoginOut, isGood ? RequireJsonMember(answer.data).state : -1);
    }

    private static void ReceiveForcedBind(string text)
    {
        if (TryReadAnswer<ResponseBindInfo>(text, nameof(ReceiveForcedBind), out _))
            MsgDispatcher.SendMessage(GlobalEventType.ServerBindOver, text);
    }

    private static void DataUploadedNetAction(string text)
    {
        // The base type is enough here, because only the code decides and the event carries no
        // content.
        if (TryReadAnswer<IResponseData>(text, nameof(DataUploadedNetAction), out _))
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveDataUploaded);
    }

    private static void ReceiveUserAttachment(string text)
    {
        if (TryReadAnswer<ResponseGetAttachement>(text, nameof(ReceiveUserAttachment), out var answer))
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveUserAttachment, RequireJsonMember(answer.data).list);
    }

    /// <summary>
    /// Returns true only for code 0, but sets the answer in both cases. True says nothing about the
    /// content, so callers still have to check data for null. The text must not be the JSON literal
    /// null; HttpRequestSender rejects that before it calls a reader.
    /// </summary>
    private static bool TryReadAnswer<T>(string text, string reader, out T answer, bool isSerious = true) where T : IResponseData
    {
        answer = JsonFieldSerializer.Read<T>(text)!;
        if (answer.code == 0)
            return true;
        if (isSerious)
            CLog.Error($"{reader}错误{answer.code}");
        else
            CLog.Warning($"{reader}错误{answer.code}");
        return false;
    }

    // A missing member must not be read as an empty one: if the account seemed to have no data, everything on this device would be uploaded to it.
    private static T RequireJsonMember<T>(T? member) where T : class => member ?? throw new JsonException("A member is missing.");
}
