using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Ferrox.Login;

namespace Pavik.Game.Tests;

/// <summary>The test program, started a second time only to save. It prints the number of each save that is complete.</summary>
internal static class SavingProcess
{
    public const string PrefsKey = "saves";
    private const string FolderEnvironmentVariable = "PAVIK_SAVING_FOLDER";

    // The number of saves after which the process ends by itself, in case the test doesn't end it.
    private const int MaxSaves = 1000;

    public static Process Start(string folder) => TestProcess.Start(FolderEnvironmentVariable, folder);

    /// <summary>A text so long that the program can be killed while it is being saved.</summary>
    public static string CreateLongText(int number) => number + new string((char)('a' + number % 26), 300_000);

    [ModuleInitializer]
    internal static void SaveInsteadOfTestingIfRequested()
    {
        if (Environment.GetEnvironmentVariable(FolderEnvironmentVariable) is not { } folder)
            return;
        using var runtime = new Runtime(new RuntimeOptions { DataFolder = folder });
        NativeBridge.Current = new TestPlatform();
        SavingTests.SetUpStorage();
        ILoginProcedure.accountType = AccountType.Account;
        for (var i = 0; i < MaxSaves; i++)
        {
            var number = UserDataPrefs.GetInt(PrefsKey) + 1;
            UserDataPrefs.SetInt(PrefsKey, number);
            UserDataPrefs.SetString(PrefsKey, CreateLongText(number));
            SavingTests.Note.Text = CreateLongText(number);
            GameBoot.SaveAll();
            Console.WriteLine(number.ToString(CultureInfo.InvariantCulture));
        }

        Environment.Exit(0);
    }
}
