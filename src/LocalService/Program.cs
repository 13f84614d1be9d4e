/*
 * Runs the service as a console program: it reads the options into settings, starts the server and
 * waits until that shuts down. The exit code is 0 after a shutdown, 1 after a caught failure and 2
 * for a bad option.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using Pavik.LocalService;

var settings = new ServiceSettings();
// Options come in pairs of name and value. A name at the end without a value gets "", which no
// case accepts, so the program ends with 2.
for (var next = 0; next < args.Length; next += 2)
{
    var value = next + 1 < args.Length ? args[next + 1] : "";
    // The -1 marks a value that is no port: "70000" and "abc" both fail the port cases and reach
    // the default, while 0 is accepted.
    var port = int.TryParse(value, out var number) && number is >= 0 and <= ushort.MaxValue ? number : -1;
    switch (args[next])
    {
        case "--data" when value != "":
            settings = settings with { DataFolder = Path.GetFullPath(value) };
            break;
        case "--http-port" when port >= 0:
            settings = settings with { HttpPort = port };
            break;
        case "--socket-port" when port >= 0:
            settings = settings with { SocketPort = port };
            break;
        default:
            Console.Error.WriteLine($"'{args[next]} {value}' is not a valid option. The options are: --data DIR, --http-port NUMBER, --socket-port NUMBER");
            return 2;
    }
}

// If a game has started this service, closing the game's terminal must not end it, because other games may use it as well.
if (Console.IsInputRedirected && !OperatingSystem.IsWindows())
    StartSession();

try
{
    await using var server = await LocalServer.Start(settings);
    Console.WriteLine($"Accounts at {server.HttpAddress}, messages at {server.SocketAddress}, data in '{settings.DataFolder}'.");
    await server.WaitForShutdown();
    return 0;
}
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SocketException or SqliteException)
{
    Console.Error.WriteLine($"The server cannot start: {failure.Message}");
    return 1;
}

// Makes the process the leader of a new session without a controlling terminal.
[DllImport("libc", EntryPoint = "setsid")]
static extern int StartSession();
