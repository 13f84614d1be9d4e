using System.Collections.Concurrent;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace VexaSDK;

/// <summary>The file for the statistics on a desktop. It lies beside the log, and has a line of JSON for each event. It is written in the background.</summary>
internal static class ReportFile
{
    private const int MaxFileBytes = 1 << 20;

    private static readonly JsonWriterOptions WriterOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly ConcurrentQueue<byte[]> PendingLines = new();
    private static readonly Lock AccessLock = new();

    private static int isWriteScheduled;
    private static bool isClosed;
    private static bool isFailureLogged;

    private static string FilePath => GamePath.Instance.LogPath is { Length: > 0 } folder ? folder + "Reports.jsonl" : "";

    private static string PreviousFilePath => GamePath.Instance.LogPath + "Reports.before.jsonl";

    /// <summary>Adds a line with the time, the event's name, and everything that writeRest writes.</summary>
    public static void AddEvent(string name, Action<Utf8JsonWriter> writeRest)
    {
        if (isClosed || FilePath is not { Length: > 0 } path)
            return;
        PendingLines.Enqueue(CreateLine(name, writeRest));
        if (Interlocked.Exchange(ref isWriteScheduled, 1) == 1)
            return;
        var previous = PreviousFilePath;
        Runtime.Current.BackgroundWork.Run<object>("the reports", () =>
        {
            AppendPendingLines(path, previous);
            return null;
        });
    }

    /// <summary>Deletes the file, to be called when all data of the player is deleted. Nothing more is written until the next start.</summary>
    public static void CloseAndDelete()
    {
        isClosed = true;
        lock (AccessLock)
        {
            PendingLines.Clear();
            FileManager.Instance.DeletDir(GamePath.Instance.LogPath);
        }
    }

    private static byte[] CreateLine(string name, Action<Utf8JsonWriter> writeRest)
    {
        using var line = new MemoryStream();
        using (var writer = new Utf8JsonWriter(line, WriterOptions))
        {
            writer.WriteStartObject();
            writer.WriteString("time", Time.UtcNow);
            writer.WriteString("event", name);
            writeRest(writer);
            writer.WriteEndObject();
        }

        line.WriteByte((byte)'\n');
        return line.ToArray();
    }

    private static void AppendPendingLines(string path, string before)
    {
        lock (AccessLock)
        {
            // Reset before the file is written. This call may miss a line that is added from now on, so such a line has to start another call.
            Volatile.Write(ref isWriteScheduled, 0);
            try
            {
                if (new FileInfo(path) is { Exists: true, Length: >= MaxFileBytes })
                    File.Move(path, before, overwrite: true);
                using var file = new FileStream(path, FileMode.Append);
                while (PendingLines.TryDequeue(out var line))
                    file.Write(line);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                PendingLines.Clear();
                if (!isFailureLogged)
                    CLog.Error($"'{path}' cannot be written, so reports are lost: {failure.Message}");
                isFailureLogged = true;
            }
        }
    }
}
