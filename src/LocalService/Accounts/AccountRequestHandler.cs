using System.Text.Json;
using System.Text.Json.Serialization;
using Pavik.LocalService.GiftCodes;
using Pavik.LocalService.Leaderboards;
using static Pavik.LocalService.Accounts.AccountJson;

namespace Pavik.LocalService.Accounts;

/// <summary>Answers the requests about accounts and their saved data.</summary>
internal sealed class AccountRequestHandler(AccountDatabase accounts, GiftCodeService gifts, LeaderboardRequestHandler leaderboards, TimeProvider clock)
{
    private const string TouristChannel = "0";
    private const int LoggedOutState = 2;

    private static readonly object EmptyData = new();

    /// <param name="request">The HTTP method and the path, such as "POST /auth/login".</param>
    /// <returns>The answer's data; null for an unknown request.</returns>
    /// <exception cref="AccountRefusedException" />
    /// <exception cref="JsonException">The body does not have the data that the request needs.</exception>
    public object? AnswerRequest(string request, string? token, ReadOnlySpan<byte> body) => request switch
    {
        "GET /sys/nowTime" => new { nowTime = clock.GetUtcNow().ToUnixTimeMilliseconds() },
        "POST /auth/login" => Login(Read<LoginRequest>(body)),
        "POST /data/private/version" => GetSavedTextVersions(accounts.Authorize(token), Read<KeysRequest>(body)),
        "POST /data/private/get" => GetSavedTexts(accounts.Authorize(token), Read<KeysRequest>(body)),
        "POST /data/private/update" => new { version = accounts.SaveTexts(accounts.Authorize(token), Read<SaveTextsRequest>(body).Datas) },
        "GET /data/user/uploaded" => MarkDataUploaded(accounts.Authorize(token)),
        "POST /data/user/ext" => SaveUserExtension(accounts.Authorize(token), Read<UserExtensionRequest>(body)),
        // A request for another player's data. None of it is public yet, so the answer is empty.
        "POST /data/visit/get" when accounts.Authorize(token) != 0 => new { uid = Read<VisitRequest>(body).Uid, data = EmptyData },
        // Nothing can be attached to an account yet, so the list is always empty.
        "GET /data/attachment/get" when accounts.Authorize(token) != 0 => new { list = Array.Empty<object>() },
        "POST /gift/verify" => gifts.VerifyCode(accounts.Authorize(token), Read<GiftCodeRequest>(body).Code),
        "POST /gift/use" => gifts.MarkCodeAsUsed(accounts.Authorize(token), Read<GiftCodeRequest>(body).Code),
        "POST /data/bind" => BindAccount(token, Read<BindAccountRequest>(body)),
        "POST /data/unreg" => DeleteAccount(accounts.Authorize(token), Read<DeleteAccountRequest>(body)),
        _ => leaderboards.AnswerRequest(request, token, body),
    };

    private object Login(LoginRequest request)
    {
        if (request.UserId == "")
            throw new AccountRefusedException(AccountError.Refused, "A login needs a user id.");
        var login = accounts.Login(request.UserId, request.DeviceID ?? "", request.Channel == TouristChannel);
        return new
        {
            uid = login.Uid,
            isNewPlayer = login.IsNewPlayer,
            isDataUploaded = login.IsDataUploaded,
            isNewDevice = login.IsNewDevice,
            userId = request.UserId,
            token = login.Token,
            userExt = login.UserExtension,
        };
    }

    private object GetSavedTextVersions(long uid, KeysRequest request)
        => new { version = accounts.LoadSavedTexts(uid, request.Keys).ToDictionary(entry => entry.Key, entry => entry.Value.Version) };

    /// <summary>Returns the data of all requested keys. Keys without data are included as well, because the game waits for an answer about each key.</summary>
    private object GetSavedTexts(long uid, KeysRequest request)
    {
        var stored = accounts.LoadSavedTexts(uid, request.Keys);
        var all = request.Keys.Distinct().ToDictionary(key => key, key => stored.GetValueOrDefault(key, SavedText.None));
        return new
        {
            data = all.ToDictionary(entry => entry.Key, entry => entry.Value.Text),
            version = all.ToDictionary(entry => entry.Key, entry => entry.Value.Version),
        };
    }

    private object MarkDataUploaded(long uid)
    {
        accounts.MarkDataUploaded(uid);
        return EmptyData;
    }

    private object SaveUserExtension(long uid, UserExtensionRequest request)
    {
        accounts.SaveUserExtension(uid, request.UserExt);
        return EmptyData;
    }

    private object BindAccount(string? token, BindAccountRequest request)
        => new { uid = accounts.PrepareTakeover(token, request.GuestUserId), userId = request.UserId, token };

    private object DeleteAccount(long uid, DeleteAccountRequest request)
    {
        accounts.DeleteAccount(uid);
        return new { uid, userId = request.UserId, state = LoggedOutState };
    }

    private sealed record LoginRequest(string UserId, string? Channel = null, string? DeviceID = null);

    private record KeysRequest(string[] Keys) : IJsonOnDeserialized
    {
        // The JSON reader rejects a list that is null, but accepts null as a key in the list.
        public void OnDeserialized()
        {
            if (Array.Exists(Keys, static key => key is null))
                throw new JsonException("A key is null.");
        }
    }

    private sealed record SaveTextsRequest(Dictionary<string, string?> Datas);

    private sealed record UserExtensionRequest(string UserExt);

    private sealed record VisitRequest(long Uid, string[] Keys) : KeysRequest(Keys);

    private sealed record BindAccountRequest(string GuestUserId, string? UserId = null);

    private sealed record GiftCodeRequest(string Code);

    private sealed record DeleteAccountRequest(string? UserId = null);
}
