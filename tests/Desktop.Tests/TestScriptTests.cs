namespace Pavik.Desktop.Tests;

/// <summary>What <c>./test</c> makes of the programs that it runs.</summary>
public sealed class TestScriptTests
{
    // The first program ends after the second one has begun, which breaks off.
    private const string Sdk = """
        #!/usr/bin/env bash
        case "$1" in
            */Pavik.First.dll)
                echo "first begins"
                for i in {1..200}; do [[ -e begun ]] && break; sleep 0.05; done
                [[ -e begun ]] && echo "first ends"
                echo "Total: 9, Errors: 1, Failed: 2, Skipped: 1, Not Run: 1"
                exit 1 ;;
            */Pavik.Second.dll) echo "second"; touch begun; exit 134 ;;
        esac
        """;

    [Fact]
    public void ProgramsRunSideBySideAndAreToldOneByOne()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows() || Environment.ProcessorCount == 1, "Nothing runs side by side there.");
        using var checkout = new StandInCheckout("test", Sdk);
        checkout.Write("tests/First/First.csproj");
        checkout.Write("tests/Second/Second.csproj");
        Assert.Equal(["first begins", "first ends", "Total: 9, Errors: 1, Failed: 2, Skipped: 1, Not Run: 1", "second", "5 passed, 4 failed"], checkout.Run());
    }
}
