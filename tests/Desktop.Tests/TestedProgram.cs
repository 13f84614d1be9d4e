using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>A started program that ends together with its test at the latest, even if the test fails.</summary>
internal sealed class TestedProgram : Process
{
    protected override void Dispose(bool disposing)
    {
        if (disposing && !HasExited)
        {
            Kill(entireProcessTree: true);
            WaitForExit();
        }

        base.Dispose(disposing);
    }
}
