using Pavik.Desktop;

ConsoleLog.Begin();
if (CommandLine.Read(args, out var mistake) is not { } options)
{
    Console.Error.WriteLine($"{mistake}\n{CommandLine.Help}");
    return 2;
}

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
    Console.Error.WriteLine(failure.Message);
    return 1;
}
