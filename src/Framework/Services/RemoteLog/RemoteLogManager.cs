using System.Collections;
using System.Text;
using System.Text.Json;

namespace Ferrox;

/// <summary>Sends the log to a remote service once a second, while logging is on. It only runs if a scene has it, or if code uses Instance.</summary>
public sealed class RemoteLogManager : Component
{
    private const string UrlPath = "/api/logs/collect";
    private const float SendInterval = 1;
    private const float MaxFailureSeconds = 30;
    private const int MaxInFlightCount = 20;
    private const int MaxResendQueueLength = 20;

    /// <summary>The host of the service, with its port if this is not the default one. Without a host nothing is sent.</summary>
    public string Host = "";

    private readonly RemoteLogLines lines = new();
    private readonly Queue<byte[]> resendQueue = new();
    private string appVersion = "";
    private string packageName = "";
    private string vexaIdHash = "";
    private string deviceIdHash = "";
    private int inFlightCount;
    private float nextSendTime;
    private float? failureDeadline;
    private bool wasActivated;

    public static RemoteLogManager Instance => PersistentComponent<RemoteLogManager>.Instance;

    /// <summary>Whether the log is sent. This begins when the device's id is known, and ends when too many posts have failed for too long.</summary>
    public bool IsActive { get; private set; }

    // Always HTTPS, except for a service on this machine.
    private string Address => (new Uri("https://" + Host).IsLoopback ? "http://" : "https://") + Host + UrlPath;

    protected override void OnCreated()
    {
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        appVersion = AppInfoManager.Instance.GetVersionName() ?? "";
        packageName = AppInfoManager.Instance.GetPackageName() ?? "";
        vexaIdHash = HashId(AppInfoManager.Instance.GetVexaId());
        Log.Written += OnLogMessage;
    }

    protected override void OnFrame()
    {
        if (!wasActivated)
            TryActivate();
        if (!IsActive || !CLog.IsShowLog)
            return;
        SendNextMessage();
        CheckFailures();
    }

    protected override void OnDestroyed() => Log.Written -= OnLogMessage;

    // Sends a hash of the id, so that the service can tell devices apart without learning their ids.
    private static string HashId(string? id) => string.IsNullOrEmpty(id) ? "" : MD5Utils.MD5(id);

    private static bool IsAccepted(string answer)
    {
        try
        {
            return JsonFieldSerializer.Read<RemoteLogReply>(answer) is { IsAccepted: true };
        }
        catch (JsonException)
        {
            Log.Error("远程日志：解析回执错误：" + answer);
            return false;
        }
    }

    private void OnLogMessage(string text, string stack, LogLevel level)
    {
        if (CLog.IsShowLog)
            lines.Add(text, stack, level);
    }

    private void TryActivate()
    {
        if (Host.Length == 0 || AppInfoManager.Instance.GetDeviceId() is not { Length: > 0 } id)
            return;
        deviceIdHash = HashId(id);
        CLog.ReleaseLog("获取到设备ID，激活远端日志");
        CLog.ReleaseLog($"远端日志工具初始化信息appVer={appVersion} pkg={packageName} vexa_id={vexaIdHash} 设备ID={deviceIdHash}");
        IsActive = wasActivated = true;
    }

    private void SendNextMessage()
    {
        if (inFlightCount > MaxInFlightCount)
        {
            Log.Warning("远程日志：发送数据过多");
            return;
        }

        if (Time.ScaledSeconds < nextSendTime)
            return;
        nextSendTime = Time.ScaledSeconds + SendInterval;
        var payload = resendQueue.TryDequeue(out var unaccepted) ? unaccepted : BuildPayload();
        if (payload is not null)
            StartRoutine(SendPayload(payload));
    }

    private byte[]? BuildPayload()
    {
        var taken = lines.TakeAll();
        if (taken.Count == 0)
            return null;
        foreach (var line in taken)
        {
            line.appver = appVersion;
            line.pkg = packageName;
            line.dev_id = deviceIdHash;
            line.vexa_id = vexaIdHash;
        }

        var uuid = Randomness.NewGuid().ToString("N") + TimeHelper.ToTimestampLong(Time.LocalNow);
        return Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(new RemoteLogMessage { uuid = uuid, data = taken }));
    }

    private IEnumerator SendPayload(byte[] payload)
    {
        var request = new Pavik.Engine.WebRequest(Address, payload);
        request.SetHeader("Content-Type", "application/json");
        inFlightCount++;
        yield return request.Start();
        inFlightCount--;

        if (request.Failure == WebFailure.None && IsAccepted(request.ResponseText))
        {
            failureDeadline = null;
            yield break;
        }

        if (request.Failure != WebFailure.None)
            Log.Error("远程日志：发送失败Error:" + request.Error);
        KeepForResend(payload);
    }

    /// <summary>Queues a post that the service has not accepted, so that it is sent again. If the queue is full, the post is dropped.</summary>
    private void KeepForResend(byte[] payload)
    {
        if (resendQueue.Count < MaxResendQueueLength)
        {
            resendQueue.Enqueue(payload);
            return;
        }

        failureDeadline ??= Time.ScaledSeconds + MaxFailureSeconds;
        Log.Error("远程日志：已经超过最大失败存储容量");
    }

    private void CheckFailures()
    {
        if (Time.ScaledSeconds > failureDeadline)
        {
            Log.Warning("远程日志:发送消息失败次数过多，停止远程日志模块");
            IsActive = false;
        }
    }
}
