using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json;

namespace Pavik.Bench;

/// <summary>Starts the game's server from where ./play has built it, with accounts of its own.</summary>
internal static class ServiceMeasurement
{
    private const int Saves = 1000;
    private const int MostMegabytes = 80;

    private static readonly HttpClient Client = new(new SocketsHttpHandler { UseProxy = false });

    /// <summary>Ends with the first answer. Beforehand it is seen that play takes no more memory than allowed.</summary>
    public static Action PrepareStart()
    {
        using (var service = new Service())
            service.CheckMemory();
        return static () =>
        {
            using var service = new Service();
            service.Ask("/sys/nowTime");
        };
    }

    private sealed class Service : IDisposable
    {
        private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("pavik");
        private readonly Process process;
        private readonly string address;

        public Service()
        {
            var program = Path.GetFullPath("../../../../src/Desktop/bin/Release/net10.0/Pavik.LocalService.dll", AppContext.BaseDirectory);
            process = StartMeasurement.Start(new ProcessStartInfo("dotnet", [program, "--data", data.FullName, "--http-port", "0", "--socket-port", "0"])
            {
                // As the game starts it.
                Environment = { ["DOTNET_GCgen0size"] = "0x80000" },
            });
            address = process.StandardOutput.ReadLine()!.Split(' ', ',')[2];
        }

        public JsonElement Ask(string path, object? body = null, string token = "")
        {
            using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address + path) { Headers = { { "token", token } } };
            request.Content = body is null ? null : JsonContent.Create(body, options: JsonSerializerOptions.Default);
            using var response = Client.Send(request);
            return JsonSerializer.Deserialize<JsonElement>(response.Content.ReadAsStream()).GetProperty("data");
        }

        public void CheckMemory()
        {
            var token = Ask("/auth/login", new { userId = "player" }).GetProperty("token").GetString()!;
            for (var i = 0; i < Saves; i++)
                Ask("/data/private/update", new { Datas = new { Player = new string('x', 2000) } }, token);
            process.Refresh();
            var megabytes = process.WorkingSet64 >> 20;
            if (megabytes > MostMegabytes)
                throw new InvalidOperationException($"The server takes {megabytes} MB, and {MostMegabytes} are the most.");
        }

        public void Dispose()
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
            data.Delete(recursive: true);
        }
    }
}
