using Pavik.Desktop;

ConsoleLog.Begin();
if (CommandLine.Read(args, out var mistake) is not { } options)
    return Refuse($"{mistake}\n{CommandLine.Help}", code: 2);

if (options.WantsHelp)
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}

ConsoleLog.ShowsAll = options.ShowsLog;

try
{
    using var session = new GameSession(options);
    session.Run();
    return 0;
}
catch (StartFailure failure)
{
    return Refuse(failure.Message, code: 1);
}

static int Refuse(string reason, int code)
{
    Console.Error.WriteLine(reason);
#if PUBLISHED
    // On Windows a published game has no terminal, so the message is shown in a window.
    if (OperatingSystem.IsWindows())
        GameWindow.ShowMessage(reason);
#endif
    return code;
}
