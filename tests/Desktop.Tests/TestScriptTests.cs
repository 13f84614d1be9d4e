using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>Tests how the script <c>./test</c> runs the test programs and reports their results.</summary>
public sealed class TestScriptTests
{
    // The first program ends only after the second one has begun; the second one crashes.
    private const string TwoProgramsScript = """
        #!/usr/bin/env bash
        case "$*" in
            *" -list full") printf 'Test method: Tests.Some.Test\nID: test\n' ;;
            */Pavik.First.dll*)
                echo "first begins"
                for i in {1..200}; do [[ -e begun ]] && break; sleep 0.05; done
                [[ -e begun ]] && echo "first ends"
                echo "Total: 9, Errors: 1, Failed: 2, Skipped: 1, Not Run: 1"
                exit 1 ;;
            */Pavik.Second.dll*) echo "second"; touch begun; exit 134 ;;
        esac
        """;

    // Each run prints the ids of the tests that it was given.
    private const string LargeProgramScript = """
        #!/usr/bin/env bash
        case "$*" in
            *" -list full")
                for i in {1..230}; do printf '    Test method:  Mail.Tests.ShopTests.Sells%s\n    ID:           test-%s\n' $i $i; done
                printf '    Test method:  Mail.Tests.MailTests.Comes\n    ID:           test-first\n'
                printf '    Test method:  Mail.Tests.MailTests.Comes\n    ID:           test-second\n'
                printf '    Test method:  Mail.Tests.HomeTests.ShowsNewMails\n    ID:           test-home\n' ;;
            */Pavik.Large.dll*)
                count=0
                for word in "$@"; do [[ $word == test-* ]] && echo "$word" && count=$((count + 1)); done
                echo "Total: $count, Errors: 0, Failed: 0, Skipped: 0, Not Run: 0" ;;
        esac
        """;

    // This program ignores the signals to end, like a test program with a server that handles these signals itself.
    private const string StubbornProgramScript = """
        #!/usr/bin/env bash
        case "$*" in
            *" -list full") printf 'Test method: Tests.Some.Test\nID: test\n' ;;
            */Pavik.Stubborn.dll*)
                trap '' INT TERM
                for i in {1..200}; do touch goes-on; sleep 0.05; done ;;
        esac
        """;

    /// <summary>
    /// The first program waits for the file "begun", which the second one makes. If they ran one
    /// after the other, the first would give up after 200 rounds of 0.05 s and never print "first
    /// ends".
    /// </summary>
    [Fact]
    public void TestProgramsRunInParallelButPrintInOrder()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows() || Environment.ProcessorCount == 1, "Nothing runs side by side there.");
        using var checkout = new StandInRepository("test", TwoProgramsScript);
        checkout.WriteFile("tests/First/First.csproj");
        checkout.WriteFile("tests/Second/Second.csproj");
        // The second program has printed its line before the first can go on, yet the line must
        // come after the first program's. Passed are 9 - 2 failed - 1 skipped - 1 not run = 5; the
        // error is not taken off the total. Failed are 2 + 1 error + 1 for the crash, which leaves
        // no total, = 4.
        Assert.Equal(["first begins", "first ends", "Total: 9, Errors: 1, Failed: 2, Skipped: 1, Not Run: 1", "second", "5 passed, 4 failed"], checkout.Run());
    }

    /// <summary>
    /// The program lists 230 + 2 + 1 = 233 tests. The word "mail" finds both tests called
    /// MailTests.Comes and HomeTests.ShowsNewMails, but none of ShopTests, so case does not matter
    /// and the namespace Mail.Tests does not count. Several words add up: "Comes" finds 2 tests,
    /// "Sells7" finds Sells7 and Sells70 to Sells79, together 13.
    /// </summary>
    [Theory]
    [InlineData("", 233, 3)]
    [InlineData("mail", 3, 1)]
    [InlineData("Comes Sells7", 13, 1)]
    [InlineData("Dock", 0, 0)]
    public void ALargeTestProgramRunsOnlyTheChosenTestsInSlices(string words, int tests, int runs)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "It has no such scripts.");
        using var checkout = new StandInRepository("test", LargeProgramScript);
        checkout.WriteFile("tests/Large/Large.csproj");
        // Under a heavy load, bash may forget the exit codes of programs that have ended. Here, it always does.
        checkout.EnvironmentVariables["BASH_FUNC_wait%%"] = "() { builtin wait \"$@\"; return 127; }";
        var lines = checkout.Run(words.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        // Ids are counted and not names, because two tests share the name Comes. Without Distinct,
        // a test that ran twice could hide one that was left out.
        Assert.Equal(tests, lines.Where(static line => line.StartsWith("test-", StringComparison.Ordinal)).Distinct().Count());
        // The program prints one total each time it runs, so this counts the slices. If no test is
        // chosen, it must not run at all.
        Assert.Equal(runs, lines.Count(static line => line.StartsWith("Total:", StringComparison.Ordinal)));
        Assert.Equal($"{tests} passed, 0 failed", lines[^1]);
    }

    [Fact]
    public void StoppingTheTestScriptEndsAllTestPrograms()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "It has no such scripts.");
        using var checkout = new StandInRepository("test", StubbornProgramScript);
        checkout.WriteFile("tests/Stubborn/Stubborn.csproj");
        using var running = checkout.Start();
        // Building takes minutes, in which nothing else is printed.
        Assert.StartsWith("Building", running.StandardError.ReadLine());
        var mark = checkout.GetPath("goes-on");
        // Only the running program makes this mark. A signal sent earlier could hit the script
        // while it still builds.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(mark), 30_000));
        // The signal goes to the script alone, and the program ignores INT and TERM, so the script
        // has to end it in a way that cannot be ignored.
        Process.Start("bash", ["-c", $"kill {running.Id}"]).WaitForExit();
        running.WaitForExit();
        Assert.True(SpinWait.SpinUntil(HaveProgramsStopped, 3_000));

        bool HaveProgramsStopped()
        {
            // A living program touches the mark again about every 0.05 s, so if it is still gone
            // after 0.5 s, the program has ended.
            File.Delete(mark);
            Thread.Sleep(500);
            return !File.Exists(mark);
        }
    }

    [Fact]
    public void TheTestScriptDoesNotStartWithoutAScreen()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Others have a screen.");
        using var checkout = new StandInRepository("test", "#!/bin/sh\necho build");
        // This system has neither a desktop session nor any programs but these.
        checkout.WriteFile("tools/uname", "#!/bin/sh\necho Linux");
        checkout.WriteFile("tools/dirname", "#!/bin/sh\necho \"${1%/*}\"");
        checkout.WriteFile("tools/readlink", "#!/bin/sh\necho \"$2\"");
        // This replaces the path set by the constructor, which also holds the system's own
        // folders, so that an installed Xvfb is not found.
        checkout.EnvironmentVariables["PATH"] = checkout.GetPath("tools");
        // The script would otherwise inherit the display of the test process, which VirtualScreen
        // may have set.
        checkout.EnvironmentVariables["DISPLAY"] = "";
        using var running = checkout.Start();
        Assert.Equal("", running.StandardOutput.ReadToEnd());
        Assert.Contains("Xvfb", running.StandardError.ReadToEnd());
    }
}
