using Pavik.Desktop;

ConsoleLog.SubscribeToLog();
if (CommandLineParser.Read(args, out var mistake) is not { } options)
    return ReportFailure($"{mistake}\n{CommandLineParser.Help}", code: 2);

if (options.WantsHelp)
{
    Console.WriteLine(CommandLineParser.Help);
    return 0;
}

ConsoleLog.IsVerbose = options.IsVerbose;

try
{
    using var session = new GameSession(options);
    session.Run();
    return 0;
}
catch (StartupException failure)
{
    return ReportFailure(failure.Message, code: 1);
}

static int ReportFailure(string reason, int code)
{
    Console.Error.WriteLine(reason);
#if PUBLISHED
    // On Windows a published game has no terminal, so the message is shown in a window.
    if (OperatingSystem.IsWindows())
        GameWindow.ShowMessage(reason);
#endif
    return code;
}
