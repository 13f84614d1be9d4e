/*
 * Runs the server as a child process for as long as the object lives. The constructor starts it
 * and reads both addresses from its first line of output, which SendRequest and the users of
 * SocketAddress depend on. Dispose ends the process and deletes its data.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json;

namespace Pavik.Bench;

/// <summary>The game's server as ./play has built it, with accounts of its own.</summary>
internal sealed class ServiceProcess : IDisposable
{
    private const int MaxMemoryMegabytes = 80;

    private static readonly HttpClient Client = new(new SocketsHttpHandler { UseProxy = false });

    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("pavik");
    private readonly Process process;
    private readonly string baseAddress;

    public ServiceProcess()
    {
        var program = Path.GetFullPath("../../../../src/Desktop/bin/Release/net10.0/Pavik.LocalService.dll", AppContext.BaseDirectory);
        // Port 0 lets the system pick free ports, so the real ones have to be read from the output
        // below.
        string[] arguments = [program, "--data", dataFolder.FullName, "--http-port", "0", "--socket-port", "0"];
        process = StartupBenchmark.StartProcessOnAllCores(new ProcessStartInfo("dotnet", arguments)
        {
            // The game starts its server with the same setting.
            Environment = { ["DOTNET_GCgen0size"] = "0x80000" },
        });
        // The server's first line: "Accounts at http://127.0.0.1:8082/…, messages at ws://127.0.0.1:9999/, data in …"
        var told = process.StandardOutput.ReadLine()!.Split(' ', ',');
        // The comma and the space after it leave an empty entry at index 3, which puts the second
        // address at 6.
        baseAddress = told[2];
        SocketAddress = new Uri(told[6]);
    }

    public Uri SocketAddress { get; }

    /// <summary>
    /// Sends a GET without a body, otherwise a POST with JSON. The answer must be a JSON object
    /// with a "data" property, or this throws.
    /// </summary>
    public JsonElement SendRequest(string path, object? body = null, string token = "")
    {
        using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, baseAddress + path) { Headers = { { "token", token } } };
        request.Content = body is null ? null : JsonContent.Create(body, options: JsonSerializerOptions.Default);
        using var response = Client.Send(request);
        return JsonSerializer.Deserialize<JsonElement>(response.Content.ReadAsStream()).GetProperty("data");
    }

    /// <returns>The account, with its token.</returns>
    public JsonElement LogIn(string player) => SendRequest("/auth/login", new { userId = player });

    public void CheckMemoryLimit()
    {
        // Process keeps figures it has already read, so without this an old value could be
        // checked.
        process.Refresh();
        // Divides by 1,048,576 and rounds down, so 80.9 counts as 80 and passes.
        var megabytes = process.WorkingSet64 >> 20;
        if (megabytes > MaxMemoryMegabytes)
            throw new InvalidOperationException($"The server uses {megabytes} MB of memory, but the limit is {MaxMemoryMegabytes}.");
    }

    public void Dispose()
    {
        process.Kill();
        // Kill returns before the process has ended, and until then the server could still be
        // using the folder deleted below.
        process.WaitForExit();
        process.Dispose();
        dataFolder.Delete(recursive: true);
    }
}
