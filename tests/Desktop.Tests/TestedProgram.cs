using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>A program that ends with its test at the latest, whatever fails there.</summary>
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
