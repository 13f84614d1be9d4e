using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Pavik.Desktop;
using VexaSDK;

namespace Pavik.Gallery;

/// <summary>A process that takes the pictures, and tells the <see cref="Supervisor"/> which exhibit it is at.</summary>
internal static class Worker
{
    public const string CommandLineOption = "--work";
    public const char ExhibitMarker = '\u0001';
    public const char SheetEndMarker = '\u0002';
    public const char MetricsMarker = '\u0003';

    // The exit codes of this process; any other code means that it has crashed.
    public const int SuccessExitCode = 0;
    public const int ErrorsFoundExitCode = 1;
    public const int StartFailedExitCode = 2;

    private const char ExhibitNameSeparator = ';';

    /// <param name="share">Which of the sheets this process makes: "2/8" is every eighth from the third on.</param>
    /// <param name="finished">How many of its sheets are finished already.</param>
    /// <param name="broken">The names of exhibits that have crashed or never ended, and are left out.</param>
    public static Process Start(string dataFolder, string share, int finished, IEnumerable<string> broken, IEnumerable<string> args)
    {
        string[] order = [dataFolder, share, finished.ToString(CultureInfo.InvariantCulture), string.Join(ExhibitNameSeparator, broken), .. args];
        var program = new ProcessStartInfo("dotnet", [typeof(Worker).Assembly.Location, CommandLineOption, .. order]) { RedirectStandardOutput = true };
        return Process.Start(program)!;
    }

    /// <summary>Tells the supervisor which exhibit begins, and that this process still works.</summary>
    public static void ReportExhibit(Exhibit exhibit) => Console.WriteLine(ExhibitMarker + exhibit.Name);

    /// <summary>Tells what was measured in a battle.</summary>
    public static void ReportMetrics(BattleMetrics measures) => Console.WriteLine(MetricsMarker + JsonSerializer.Serialize(measures));

    public static int Run(string[] order)
    {
        var dataFolder = order[0];
        var finished = int.Parse(order[2], CultureInfo.InvariantCulture);
        var broken = order[3].Split(ExhibitNameSeparator);
        var share = order[1].Split('/').Select(static number => int.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        var request = GalleryOptions.Parse(order[4..])!;
        try
        {
            // The game has the developers' console only if it runs for a developer, so it does when pictures of the console are wanted.
            DesktopBridge.IsDeveloperMode = request.ExhibitNames.Contains(ConsoleExhibit.Title, StringComparer.OrdinalIgnoreCase);
            using var studio = new Studio(dataFolder);
            var catalogue = new ExhibitCatalogue();
            // Each worker would find the same unknown names, so only the first one reports them.
            foreach (var name in request.ExhibitNames.Where(name => share[0] == 0 && !catalogue.HasExhibitOrFolder(name)))
                studio.ReportError(name, "The gallery has no pictures with this name.");
            Directory.CreateDirectory(request.OutputFolder);
            foreach (var (sheet, exhibits) in catalogue.ArrangeOnSheets(request.ExhibitNames).Where((_, i) => i % share[1] == share[0]).Skip(finished))
            {
                foreach (var exhibit in exhibits.Where(exhibit => !broken.Contains(exhibit.Name)))
                {
                    ReportExhibit(exhibit);
                    sheet.Add(studio.TakePicturesOf(exhibit));
                }

                var sounds = exhibits.Select(exhibit => exhibit.SaveSounds(request.OutputFolder)).OfType<string>();
                foreach (var line in sheet.Save(request.OutputFolder).Concat(sounds))
                    Console.WriteLine(line);
                Console.WriteLine(SheetEndMarker);
            }

            return studio.HasFoundErrors ? ErrorsFoundExitCode : SuccessExitCode;
        }
        catch (StartupException failure)
        {
            Console.Error.WriteLine(failure.Message);
            return StartFailedExitCode;
        }
    }
}
