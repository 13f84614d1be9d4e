using Pavik.Desktop.Tests;

[assembly: AssemblyFixture(typeof(VirtualScreen))]
