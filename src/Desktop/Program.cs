using Pavik.Desktop;

ConsoleLog.SubscribeToLog();
if (CommandLineParser.Parse(args, out var mistake) is not { } options)
    return ReportFailure($"{mistake}\n{CommandLineParser.HelpText}", code: 2);

if (options.WantsHelp)
{
    Console.WriteLine(CommandLineParser.HelpText);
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
