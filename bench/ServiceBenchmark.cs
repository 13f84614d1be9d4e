namespace Pavik.Bench;

/// <summary>Measures how soon the game's server answers, and how much memory it takes.</summary>
internal static class ServiceBenchmark
{
    private const int SaveCount = 1000;

    /// <summary>Measures the start of the server up to its first answer. Before that, this checks that the server takes no more memory than allowed.</summary>
    public static Action PrepareStart()
    {
        using (var service = new ServiceProcess())
        {
            var token = service.LogIn("player").GetProperty("token").GetString()!;
            for (var i = 0; i < SaveCount; i++)
                service.SendRequest("/data/private/update", new { Datas = new { Player = new string('x', 2000) } }, token);
            service.CheckMemoryLimit();
        }

        return static () =>
        {
            using var service = new ServiceProcess();
            service.SendRequest("/sys/nowTime");
        };
    }
}
