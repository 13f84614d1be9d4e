namespace Pavik.Bench;

/// <summary>How soon the game's server answers, and what it takes.</summary>
internal static class ServiceMeasurement
{
    private const int Saves = 1000;

    /// <summary>Ends with the first answer. Beforehand it is seen that play takes no more memory than allowed.</summary>
    public static Action PrepareStart()
    {
        using (var service = new ServiceProcess())
        {
            var token = service.LogIn("player").GetProperty("token").GetString()!;
            for (var i = 0; i < Saves; i++)
                service.Ask("/data/private/update", new { Datas = new { Player = new string('x', 2000) } }, token);
            service.CheckMemory();
        }

        return static () =>
        {
            using var service = new ServiceProcess();
            service.Ask("/sys/nowTime");
        };
    }
}
