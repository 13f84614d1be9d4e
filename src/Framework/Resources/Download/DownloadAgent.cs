using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace Ferrox.Download;

/// <summary>Downloads one file at a time. The bytes go into a draft file first, which is renamed when it is complete and has the expected content.</summary>
public sealed class DownloadAgent : ITaskAgent<DownloadTask>
{
    private const string DraftEnding = ".download";

    private readonly IDownloadAgentHelper helper;
    private readonly IncrementalHash sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
    private SafeFileHandle? draft;
    private int unflushedLength;

    public DownloadAgent(IDownloadAgentHelper downloadAgentHelper)
        => helper = downloadAgentHelper ?? throw new FerroxException("Download agent helper is invalid.");

    public Action<DownloadAgent>? DownloadAgentStart { get; set; }

    /// <summary>Called with the number of new bytes.</summary>
    public Action<DownloadAgent, int>? DownloadAgentUpdate { get; set; }

    public Action<DownloadAgent, int>? DownloadAgentSuccess { get; set; }

    public Action<DownloadAgent, string>? DownloadAgentFailure { get; set; }

    public float FreeWaitTimes { get; set; }

    public DownloadTask? Task { get; private set; }

    /// <summary>Real seconds since the download has started.</summary>
    public float WaitTime { get; private set; }

    /// <summary>The number of received bytes.</summary>
    public int DownloadedLength { get; private set; }

    /// <summary>The number of bytes that were written to the draft file.</summary>
    public int SavedLength { get; private set; }

    private DownloadTask? Running => Task is { Status: DownloadTaskStatus.Doing } ? Task : null;

    public void Initialize()
    {
        helper.DownloadAgentHelperUpdateBytes += OnBytes;
        helper.DownloadAgentHelperUpdateLength += OnLength;
        helper.DownloadAgentHelperComplete += OnComplete;
        helper.DownloadAgentHelperError += OnError;
    }

    public StartTaskStatus Start(DownloadTask task)
    {
        Task = task ?? throw new FerroxException("Task is invalid.");
        task.Status = DownloadTaskStatus.Doing;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(task.DownloadPath)!);
            draft = File.OpenHandle(task.DownloadPath + DraftEnding, FileMode.Create, FileAccess.Write);
            DownloadAgentStart?.Invoke(this);
            // A listener may have removed the download.
            if (Running is null)
                return StartTaskStatus.Done;
            helper.Download(task.DownloadUri, task.UserData);
            return StartTaskStatus.CanResume;
        }
        catch (Exception failure)
        {
            Fail(task, failure.Message, "exception=" + failure);
            return StartTaskStatus.UnknownError;
        }
    }

    public void Update(float elapsed, float realElapsed)
    {
        if (Running is not { } task)
            return;
        WaitTime += realElapsed;
        if (WaitTime >= task.Timeout)
            Fail(task, "Timeout", "任务超时了=" + WaitTime);
    }

    public void Reset()
    {
        helper.Reset();
        CloseDraft();
        Task = null;
        WaitTime = 0;
        DownloadedLength = SavedLength = unflushedLength = 0;
        sum.GetHashAndReset();
    }

    public void Shutdown()
    {
        Reset();
        helper.DownloadAgentHelperUpdateBytes -= OnBytes;
        helper.DownloadAgentHelperUpdateLength -= OnLength;
        helper.DownloadAgentHelperComplete -= OnComplete;
        helper.DownloadAgentHelperError -= OnError;
        helper.Shutdown();
        sum.Dispose();
    }

    private void OnBytes(object? sender, DownloadAgentHelperUpdateBytesEventArgs args)
    {
        if (Running is not { } task)
            return;
        try
        {
            var bytes = args.GetBytes().AsSpan(args.Offset, args.Length);
            RandomAccess.Write(draft!, bytes, SavedLength);
            sum.AppendData(bytes);
            SavedLength += args.Length;
            unflushedLength += args.Length;
            if (unflushedLength < task.FlushSize)
                return;
            // The file is flushed to the disk from time to time, so that no single frame has to wait until all of it is written.
            RandomAccess.FlushToDisk(draft!);
            unflushedLength = 0;
        }
        catch (Exception failure)
        {
            // This also happens if the server sends more bytes than an int can count. The position is then negative, and the write throws.
            Fail(task, failure.Message);
        }
    }

    private void OnLength(object? sender, DownloadAgentHelperUpdateLengthEventArgs args)
    {
        if (Running is null)
            return;
        DownloadedLength += args.DeltaLength;
        DownloadAgentUpdate?.Invoke(this, args.DeltaLength);
    }

    private void OnComplete(object? sender, DownloadAgentHelperCompleteEventArgs args)
    {
        if (Running is not { } task)
            return;
        WaitTime = 0;
        DownloadedLength = args.Length;
        helper.Reset();
        if (FindFault(task) is { } fault)
        {
            Fail(task, fault, deleteDraft: true);
            return;
        }

        try
        {
            // Written to the disk before the file gets its final name, so that a crash cannot leave an incomplete file there.
            RandomAccess.FlushToDisk(draft!);
            CloseDraft();
            File.Move(task.DownloadPath + DraftEnding, task.DownloadPath, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Fail(task, failure.Message);
            return;
        }

        End(task, DownloadTaskStatus.Done, () => DownloadAgentSuccess?.Invoke(this, DownloadedLength));
    }

    private void OnError(object? sender, DownloadAgentHelperErrorEventArgs args)
    {
        if (Running is { } task)
            Fail(task, args.ErrorMessage, deleteDraft: args.DeleteDownloading);
    }

    private string? FindFault(DownloadTask task)
    {
        if (SavedLength != DownloadedLength)
            return "Internal download error.";
        if (task.Expected is not { } expected)
            return null;
        if (SavedLength != expected.Size)
            return $"The file has {SavedLength} bytes and should have {expected.Size}.";
        return Convert.ToHexString(sum.GetHashAndReset()).Equals(expected.MD5, StringComparison.OrdinalIgnoreCase) ? null : "The file has the wrong MD5 digest.";
    }

    private void Fail(DownloadTask task, string message, string? logLine = null, bool deleteDraft = false)
    {
        CLog.DownloadLog(logLine ?? $"'{task.DownloadUri}' was not downloaded: {message}");
        var path = task.DownloadPath + DraftEnding;
        helper.Reset();
        CloseDraft();
        End(task, DownloadTaskStatus.Error, () => DownloadAgentFailure?.Invoke(this, message));
        // The draft file is deleted last, because this may throw.
        if (deleteDraft)
            FileManager.Instance.DelFile(path);
    }

    private void CloseDraft()
    {
        draft?.Dispose();
        draft = null;
    }

    private static void End(DownloadTask task, DownloadTaskStatus status, Action tell)
    {
        task.Status = status;
        try
        {
            tell();
        }
        finally
        {
            // Set even if a listener throws; otherwise the agent would never be free again.
            task.Done = true;
        }
    }
}
