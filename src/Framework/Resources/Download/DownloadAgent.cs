using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace Ferrox.Download;

/// <summary>Downloads one file at a time. The bytes go into a draft file first, which is renamed when it is complete and has the expected content.</summary>
public sealed class DownloadAgent : ITaskAgent<DownloadTask>
{
    private const string PartialFileExtension = ".download";

    private readonly IDownloadAgentHelper helper;
    private readonly IncrementalHash md5Hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
    private SafeFileHandle? partialFile;
    private int unflushedByteCount;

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

    private DownloadTask? RunningTask => Task is { Status: DownloadTaskStatus.Doing } ? Task : null;

    public void Initialize()
    {
        helper.DownloadAgentHelperUpdateBytes += OnBytesReceived;
        helper.DownloadAgentHelperUpdateLength += OnLengthIncreased;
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
            partialFile = File.OpenHandle(task.DownloadPath + PartialFileExtension, FileMode.Create, FileAccess.Write);
            DownloadAgentStart?.Invoke(this);
            // A listener may have removed the download.
            if (RunningTask is null)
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
        if (RunningTask is not { } task)
            return;
        WaitTime += realElapsed;
        if (WaitTime >= task.Timeout)
            Fail(task, "Timeout", "任务超时了=" + WaitTime);
    }

    public void Reset()
    {
        helper.Reset();
        ClosePartialFile();
        Task = null;
        WaitTime = 0;
        DownloadedLength = SavedLength = unflushedByteCount = 0;
        md5Hash.GetHashAndReset();
    }

    public void Shutdown()
    {
        Reset();
        helper.DownloadAgentHelperUpdateBytes -= OnBytesReceived;
        helper.DownloadAgentHelperUpdateLength -= OnLengthIncreased;
        helper.DownloadAgentHelperComplete -= OnComplete;
        helper.DownloadAgentHelperError -= OnError;
        helper.Shutdown();
        md5Hash.Dispose();
    }

    private void OnBytesReceived(object? sender, DownloadAgentHelperUpdateBytesEventArgs args)
    {
        if (RunningTask is not { } task)
            return;
        try
        {
            var bytes = args.GetBytes().AsSpan(args.Offset, args.Length);
            RandomAccess.Write(partialFile!, bytes, SavedLength);
            md5Hash.AppendData(bytes);
            SavedLength += args.Length;
            unflushedByteCount += args.Length;
            if (unflushedByteCount < task.FlushSize)
                return;
            // The file is flushed to the disk from time to time, so that no single frame has to wait until all of it is written.
            RandomAccess.FlushToDisk(partialFile!);
            unflushedByteCount = 0;
        }
        catch (Exception failure)
        {
            // This also happens if the server sends more bytes than an int can count. The position is then negative, and the write throws.
            Fail(task, failure.Message);
        }
    }

    private void OnLengthIncreased(object? sender, DownloadAgentHelperUpdateLengthEventArgs args)
    {
        if (RunningTask is null)
            return;
        DownloadedLength += args.DeltaLength;
        DownloadAgentUpdate?.Invoke(this, args.DeltaLength);
    }

    private void OnComplete(object? sender, DownloadAgentHelperCompleteEventArgs args)
    {
        if (RunningTask is not { } task)
            return;
        WaitTime = 0;
        DownloadedLength = args.Length;
        helper.Reset();
        if (GetValidationError(task) is { } error)
        {
            Fail(task, error, deletePartialFile: true);
            return;
        }

        try
        {
            // Written to the disk before the file gets its final name, so that a crash cannot leave an incomplete file there.
            RandomAccess.FlushToDisk(partialFile!);
            ClosePartialFile();
            File.Move(task.DownloadPath + PartialFileExtension, task.DownloadPath, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Fail(task, failure.Message);
            return;
        }

        FinishTask(task, DownloadTaskStatus.Done, () => DownloadAgentSuccess?.Invoke(this, DownloadedLength));
    }

    private void OnError(object? sender, DownloadAgentHelperErrorEventArgs args)
    {
        if (RunningTask is { } task)
            Fail(task, args.ErrorMessage, deletePartialFile: args.DeleteDownloading);
    }

    private string? GetValidationError(DownloadTask task)
    {
        if (SavedLength != DownloadedLength)
            return "Internal download error.";
        if (task.ExpectedFile is not { } expected)
            return null;
        if (SavedLength != expected.Size)
            return $"The file has {SavedLength} bytes and should have {expected.Size}.";
        var isIntact = Convert.ToHexString(md5Hash.GetHashAndReset()).Equals(expected.MD5, StringComparison.OrdinalIgnoreCase);
        return isIntact ? null : "The file has the wrong MD5 digest.";
    }

    private void Fail(DownloadTask task, string message, string? logLine = null, bool deletePartialFile = false)
    {
        CLog.DownloadLog(logLine ?? $"'{task.DownloadUri}' was not downloaded: {message}");
        var path = task.DownloadPath + PartialFileExtension;
        helper.Reset();
        ClosePartialFile();
        FinishTask(task, DownloadTaskStatus.Error, () => DownloadAgentFailure?.Invoke(this, message));
        // The draft file is deleted last, because this may throw.
        if (deletePartialFile)
            FileManager.Instance.DelFile(path);
    }

    private void ClosePartialFile()
    {
        partialFile?.Dispose();
        partialFile = null;
    }

    private static void FinishTask(DownloadTask task, DownloadTaskStatus status, Action tell)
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
